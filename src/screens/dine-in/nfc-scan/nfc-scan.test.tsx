/*
 * Checks the conversion of tag records to links, then runs the scan screen against a fake NFC
 * reader. The screen tests render the route, finish the pending read with chosen records, and look
 * at the navigation calls and the last dialog.
 */
import { act, waitFor } from '@testing-library/react-native';
import type { ParamsOf } from '@/core/routes';
import { renderInRoute } from '@/navigation/render-screen';
import { getLastDialog } from '@/navigation/screen-testing';
import { nfcFake } from '@/platform/nfc/fake';
import { NfcScanScreen } from '.';
import { convertTagToString } from './tag-link';

// The tests share one fake, so a `state` such as `none` would otherwise carry over to the next
// test.
afterEach(nfcFake.reset);

const createRecords = (firstByte: number, text: string, type = 'U') => [
  { type, payload: [firstByte, ...Buffer.from(text)] },
];

test.each([
  [
    'adds the URL prefix that the first byte of the record selects',
    createRecords(4, 'x.example/ot/v/?u=枱1'),
    'https://x.example/ot/v/?u=枱1',
  ],
  [
    'returns a link without a URL prefix unchanged',
    createRecords(0, 'zorvik://open_table'),
    'zorvik://open_table',
  ],
  ['reads the link from a text record', createRecords(2, 'enhttps://x.example', 'T'), 'https://x.example'],
  ['returns an empty string for an empty record', createRecords(4, ''), ''],
  ['returns an empty string for a tag without records', [], ''],
])('%s', (_title, records, link) => expect(convertTagToString(records)).toBe(link));

async function renderNfcScan() {
  const route = renderInRoute(<NfcScanScreen />, 'NfcScan', { orderMethod: { code: 'preOrder' } });
  // Lets the promises that the first render started settle, so that the reader is waiting or a
  // dialog is open before the test continues.
  await act(async () => {});
  const getDialog = () => getLastDialog(route) as ParamsOf<'ModalDialog'>;
  return { ...route, getDialog, pressContinue: () => act(async () => getDialog().onContinue?.()) };
}
const readTag = (records: ReturnType<typeof createRecords> | null) =>
  act(async () => nfcFake.pendingRead?.resolve(records));

test.each([
  ['tbl', ['OpenTableModal', { t: 'tbl', u: 'K01-01', orderMethodCode: 'preOrder' }]],
  ['stc', ['RequireInAppScannerModal', expect.anything()]],
])('opens the matching screen for a table tag of type %s', async (tagType, expectedCall) => {
  const { navigator } = await renderNfcScan();
  await readTag(createRecords(4, `tags.example/ot/v/?t=${tagType}&u=K01-01`));
  // Comparing the whole list of calls also proves that one tag navigates only once.
  await waitFor(() => expect(navigator.navigate.mock.calls).toEqual([expectedCall]));
});

test('lets the customer scan again if the tag does not contain a link', async () => {
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  const { navigator, getDialog, pressContinue } = await renderNfcScan();
  await readTag(createRecords(4, ''));
  expect(getDialog().key).toBe('nfcScanFail');
  expect(nfcFake.messages).not.toContain('Success');
  await pressContinue();
  expect(navigator.back).not.toHaveBeenCalled();
  // Continuing after the failure has started a new read. Finishing that one without records closes
  // the screen.
  await readTag(null);
  expect(navigator.back).toHaveBeenCalled();
});

test('opens the order method sheet if the device has no NFC reader, or the settings if NFC is off', async () => {
  nfcFake.state = 'none';
  const unsupportedScan = await renderNfcScan();
  expect(unsupportedScan.getDialog().key).toBe('noNfcSupport');
  await unsupportedScan.pressContinue();
  expect(unsupportedScan.navigator.replace).toHaveBeenCalledWith('OrderMethodModal');

  nfcFake.state = 'off';
  const disabledScan = await renderNfcScan();
  await disabledScan.pressContinue();
  expect([disabledScan.getDialog().key, nfcFake.settingsOpenCount]).toEqual(['nfcNotEnabled', 1]);
});
