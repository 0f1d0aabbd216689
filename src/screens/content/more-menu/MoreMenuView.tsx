import { ScrollView } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import styles from './styles';

export interface MenuItem {
  id: number | string;
  label: string;
}

export type MoreMenuViewProps =
  | LoadingOrFailedProps
  | { status: 'empty' }
  | { status: 'ready'; dataSource: MenuItem[]; onPress: (item: MenuItem) => void };

export function MoreMenuView(props: MoreMenuViewProps) {
  const { bottom } = useWindow().insets;
  if (props.status !== 'ready')
    return <StatusView {...props} emptyTitle={t('screens.moreMenu.emptyMessage.title')} />;
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
      {props.dataSource.map((item) => (
        <PressableView
          key={`${item.id} ${item.label}`}
          role="link"
          activeOpacity={0.5}
          onPress={() => props.onPress(item)}
          style={styles().row}
        >
          <Text numberOfLines={1} style={styles().label}>
            {item.label}
          </Text>
          <Icon name="IconDisclosureRight" style={styles().icon} />
        </PressableView>
      ))}
    </ScrollView>
  );
}
