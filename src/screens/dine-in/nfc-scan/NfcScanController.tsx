import { useEffect, useRef, useState } from 'react';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { DialogKey } from '@/core/routes';
import { showDialog } from '@/helpers/show-dialog';
import { nfc } from '@/platform/nfc';
import { NavigatorService } from '@/services/linking/navigator-service';
import { NfcScanView } from './NfcScanView';
import { convertTagToString, removeTableLinkHost } from './tag-link';

export function NfcScanController({ orderMethodCode }: { orderMethodCode: string }) {
  const navigator = useNavigator();
  const [visible, setVisible] = useState(false);
  const [readNfcSuccess, setSuccess] = useState(false);
  const scanState = useRef({ isClosed: false, hasOpenedLink: false }).current;

  function onRequestClose() {
    setVisible(false);
    navigator.back();
  }

  async function confirmOrGoBack(key: DialogKey, onContinue: () => void) {
    if (scanState.isClosed) return;
    const choice = await showDialog({ key }, navigator);
    if (scanState.isClosed) return;
    if (choice === 'continue') onContinue();
    else navigator.back();
  }

  async function openLink(link: string) {
    await nfc.setMessage(t('screens.nfcScan.messages.success'));
    setSuccess(true);
    await nfc.cancel();
    await NavigatorService.openURL(removeTableLinkHost(link), { params: { orderMethodCode } });
    scanState.hasOpenedLink = true;
    // If this screen is still focused, the link has opened in another app, so close the screen.
    if (navigator.isFocused()) navigator.back();
  }

  async function readTag() {
    setSuccess(false);
    setVisible(true);
    try {
      const records = await nfc.readTag(t('screens.nfcScan.messages.start'));
      if (scanState.isClosed) return;
      if (!records) return onRequestClose();
      const link = convertTagToString(records);
      if (!link) throw new Error('The NFC tag does not contain a link');
      await openLink(link);
    } catch (error) {
      logger.warn('Oops!', error);
      confirmOrGoBack('nfcScanFail', readTag);
    } finally {
      setVisible(false);
    }
  }

  async function startScan() {
    const readerState = await nfc.state();
    if (scanState.isClosed) return;
    if (readerState === 'ready') return readTag();
    if (readerState === 'none')
      return confirmOrGoBack('noNfcSupport', () => navigator.replace('OrderMethodModal'));
    confirmOrGoBack('nfcNotEnabled', () => {
      navigator.back();
      nfc.openSettings().catch((error) => logger.warn('Failed to open the NFC settings', error));
    });
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: start the reader only when the screen opens
  useEffect(() => {
    scanState.isClosed = false;
    startScan();
    // Close this screen too when the customer goes back from the screen that the tag has opened.
    const unsubscribe = navigator.onFocus(() => scanState.hasOpenedLink && navigator.back());
    return () => {
      scanState.isClosed = true;
      unsubscribe();
      nfc.cancel();
    };
  }, []);

  return <NfcScanView visible={visible} readNfcSuccess={readNfcSuccess} onRequestClose={onRequestClose} />;
}
