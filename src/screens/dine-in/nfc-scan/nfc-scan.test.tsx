import { act, waitFor } from '@testing-library/react-native';
import type { ParamsOf } from '@/core/routes';
import { renderInRoute } from '@/navigation/render-screen';
import { getLastDialog } from '@/navigation/screen-testing';
import { nfcFake } from '@/platform/nfc/fake';
import { NfcScanScreen } from '.';
import { convertTagToString } from './tag-link';

afterEach(nfcFake.reset);

const record = (first: number, text: string, type = 'U') => [
  { type, payload: [first, ...Buffer.from(text)] },
];

test.each([
  [record(4, 'x.example/ot/v/?u=枱1'), 'https://x.example/ot/v/?u=枱1'],
  [record(0, 'zorvik://open_table'), 'zorvik://open_table'],
  [record(2, 'enhttps://x.example', 'T'), 'https://x.example'],
  [record(4, ''), ''],
  [[], ''],
])('the link of tag %#', (records, link) => expect(convertTagToString(records)).toBe(link));

async function open() {
  const route = renderInRoute(<NfcScanScreen />, 'NfcScan', { orderMethod: { code: 'preOrder' } });
  await act(async () => {});
  const dialog = () => getLastDialog(route) as ParamsOf<'ModalDialog'>;
  return { ...route, dialog, goOn: () => act(async () => dialog().onContinue?.()) };
}
const tap = (records: ReturnType<typeof record> | null) => act(async () => nfcFake.reading?.resolve(records));

test.each([
  ['tbl', ['OpenTableModal', { t: 'tbl', u: 'K01-01', orderMethodCode: 'preOrder' }]],
  ['stc', ['RequireInAppScannerModal', expect.anything()]],
])('a table tag of the kind %s opens its screen', async (kind, call) => {
  const { navigator } = await open();
  await tap(record(4, `tags.example/ot/v/?t=${kind}&u=K01-01`));
  await waitFor(() => expect(navigator.navigate.mock.calls).toEqual([call]));
});

test('a tag without a link is a failure, after which the customer can try again or leave', async () => {
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  const { navigator, dialog, goOn } = await open();
  await tap(record(4, ''));
  expect(dialog().key).toBe('nfcScanFail');
  expect(nfcFake.messages).not.toContain('Success');
  await goOn();
  expect(navigator.back).not.toHaveBeenCalled();
  await tap(null);
  expect(navigator.back).toHaveBeenCalled();
});

test('without a reader the order method sheet is offered, and the settings when it is off', async () => {
  nfcFake.state = 'none';
  const without = await open();
  expect(without.dialog().key).toBe('noNfcSupport');
  await without.goOn();
  expect(without.navigator.replace).toHaveBeenCalledWith('OrderMethodModal');

  nfcFake.state = 'off';
  const off = await open();
  await off.goOn();
  expect([off.dialog().key, nfcFake.settingsOpened]).toEqual(['nfcNotEnabled', 1]);
});
