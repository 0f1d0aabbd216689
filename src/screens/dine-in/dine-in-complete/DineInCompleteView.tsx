import { EmptyScreen } from '@/components/feedback/empty-screen';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';

export interface DineInCompleteViewProps {
  onChooseOrderMethod: () => void;
}

export function DineInCompleteView({ onChooseOrderMethod }: DineInCompleteViewProps) {
  return (
    <EmptyScreen
      icon={<Icon name="LogoNotExist" />}
      title={t('screens.dineInComplete.title')}
      subtitle={t('screens.dineInComplete.subtitle')}
      buttons={[{ title: t('screens.dineInComplete.buttons.orderMethod'), onPress: onChooseOrderMethod }]}
    />
  );
}
