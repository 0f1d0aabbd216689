/*
 * Renders the scan prompt from its props and keeps no state of its own. Android gets a bottom
 * sheet with an icon, a message and a cancel button, while other platforms get only the
 * `OpenTableView`. The cancel button and the sheet's own close request share one callback, so the
 * parent decides what closing means.
 */
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { OpenTableView } from '@/components/stores/open-table-view/OpenTableView';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import styles from './styles';

export interface NfcScanViewProps {
  /** Whether the reader is waiting for a tag. */
  visible: boolean;
  /**
   * Switches the message from `start` to `success`. It doesn't affect `visible`, so the parent has
   * to keep the sheet open for as long as the success message should show.
   */
  readNfcSuccess: boolean;
  onRequestClose: () => void;
}

export function NfcScanView({ visible, readNfcSuccess, onRequestClose }: NfcScanViewProps) {
  // Skip the bottom sheet on iOS, which shows its own sheet while it reads a tag.
  if (device.os !== 'android') return <OpenTableView />;
  return (
    <BottomSheet
      visible={visible}
      title={t('screens.nfcScan.androidNfcScanBottomSheet.title')}
      hideHeaderCloseIcon
      contentStyle={styles().content}
      onRequestClose={onRequestClose}
    >
      <View style={styles().body}>
        <Icon name="IconNfc" style={styles().icon} />
        <Text role="alert" style={styles().message}>
          {t(`screens.nfcScan.messages.${readNfcSuccess ? 'success' : 'start'}`)}
        </Text>
      </View>
      <View style={styles().footer}>
        <Button
          fullWidth
          title={t('screens.nfcScan.androidNfcScanBottomSheet.button.cancel')}
          onPress={onRequestClose}
        />
      </View>
    </BottomSheet>
  );
}
