/*
 * Shows the store list once `status` is "ready" and a loading or error view until then, either as
 * a plain screen or inside a bottom sheet.
 */
import { View } from 'react-native';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { t } from '@/core/locale';
import { StoreLocatorList, type StoreLocatorListProps } from './StoreLocatorList';
import styles from './styles';

/**
 * The union ties the list's props to the "ready" status, so checking `status` is enough for
 * TypeScript to accept them.
 */
export type StoreLocatorViewProps = {
  /** Set only if the store picker opens in a bottom sheet. */
  sheet?: { visible: boolean; onClose: () => void; onClear?: () => void };
} & (LoadingOrFailedProps | ({ status: 'ready' } & StoreLocatorListProps));

export function StoreLocatorView(props: StoreLocatorViewProps) {
  const { sheet } = props;
  // Built before the sheet is considered, so both presentations share it and the sheet keeps its
  // title and buttons while the stores load or after a failure.
  const content = (
    <View style={styles().screen}>
      {props.status === 'ready' ? <StoreLocatorList {...props} /> : <StatusView {...props} />}
    </View>
  );
  if (!sheet) return content;
  return (
    <BottomSheet
      visible={sheet.visible}
      title={t('navigation.storeLocatorModal.title')}
      headerRight={sheet.onClear && { text: t('screens.storeLocator.buttons.clear'), onPress: sheet.onClear }}
      onRequestClose={sheet.onClose}
      avoidKeyboard
      overlayStyle={styles().transparentOverlay}
      contentStyle={styles().sheet}
      bodyStyle={styles().sheetBody}
    >
      {content}
    </BottomSheet>
  );
}
