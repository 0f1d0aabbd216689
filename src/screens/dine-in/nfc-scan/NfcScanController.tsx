import { useEffect, useRef, useState } from 'react';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { DialogKey } from '@/core/routes';
import { showDialog } from '@/helpers/show-dialog';
import { nfc } from '@/platform/nfc';
import { NavigatorService } from '@/services/linking/navigator-service';
import { NfcScanView } from './NfcScanView';
import { convertTagToString, linkToOpen } from './tag-link';

export function NfcScanController({ orderMethodCode }: { orderMethodCode: string }) {
  const navigator = useNavigator();
  const [visible, setVisible] = useState(false);
  const [readNfcSuccess, setSuccess] = useState(false);
  const state = useRef({ isClosed: false, hasOpenedLink: false }).current;

  function onRequestClose() {
    setVisible(false);
    navigator.back();
  }

  async function ask(key: DialogKey, onContinue: () => void) {
    if (state.isClosed) return;
    const answer = await showDialog({ key }, navigator);
    if (state.isClosed) return;
    if (answer === 'continue') onContinue();
    else navigator.back();
  }

  async function openLink(link: string) {
    await nfc.setMessage(t('screens.nfcScan.messages.success'));
    setSuccess(true);
    await nfc.cancel();
    await NavigatorService.openURL(linkToOpen(link), { params: { orderMethodCode } });
    state.hasOpenedLink = true;
    // The screen keeps the focus only when the link was opened in another application.
    if (navigator.isFocused()) navigator.back();
  }

  async function readTag() {
    setSuccess(false);
    setVisible(true);
    try {
      const records = await nfc.readTag(t('screens.nfcScan.messages.start'));
      if (state.isClosed) return;
      if (!records) return onRequestClose();
      const link = convertTagToString(records);
      if (!link) throw new Error('The tag holds no link.');
      await openLink(link);
    } catch (error) {
      logger.warn('Oops!', error);
      ask('nfcScanFail', readTag);
    } finally {
      setVisible(false);
    }
  }

  async function start() {
    const reader = await nfc.state();
    if (state.isClosed) return;
    if (reader === 'ready') return readTag();
    if (reader === 'none') return ask('noNfcSupport', () => navigator.replace('OrderMethodModal'));
    ask('nfcNotEnabled', () => {
      navigator.back();
      nfc.openSettings().catch((error) => logger.warn('The NFC settings cannot be opened', error));
    });
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: the reader is started once, when the screen opens
  useEffect(() => {
    state.isClosed = false;
    start();
    // Going back from the tag's destination skips this screen.
    const stopListening = navigator.onFocus(() => state.hasOpenedLink && navigator.back());
    return () => {
      state.isClosed = true;
      stopListening();
      nfc.cancel();
    };
  }, []);

  return <NfcScanView visible={visible} readNfcSuccess={readNfcSuccess} onRequestClose={onRequestClose} />;
}
