import { ScrollView } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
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
  | { status: 'loading' | 'empty' }
  | { status: 'failed'; failure: unknown; onRetry: () => void }
  | { status: 'ready'; dataSource: MenuItem[]; onPress: (item: MenuItem) => void };

export function MoreMenuView(props: MoreMenuViewProps) {
  const { bottom } = useWindow().insets;
  if (props.status === 'loading') return <LoadingView />;
  if (props.status === 'failed') return <FailureView failure={props.failure} onRetry={props.onRetry} />;
  if (props.status !== 'ready') return <EmptyScreen title={t('screens.moreMenu.emptyMessage.title')} />;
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
