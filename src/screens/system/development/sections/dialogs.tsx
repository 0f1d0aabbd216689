import { useState } from 'react';
import { Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { __CONF__ } from '@/core/config';
import { useNavigator } from '@/core/navigator';
import type { DialogKey, ParamsOf } from '@/core/routes';
import { Images } from '@/theme/images';
import { Sample } from '../Sample';

const readyMade: Record<DialogKey, ParamsOf<'ModalDialog'> | null> = {
  assignOrderBelongsToOther: null,
  assignOrderConfirmation: null,
  assignOrderNotFound: null,
  assignOrderOrderStateInvalid: null,
  assignOrderShopifyOrderNotFound: null,
  assignOrderSuccess: null,
  callForServiceRequestReceived: null,
  couponAutoAssignItemProductNotFound: null,
  declineOrderConfirmation: null,
  nfcNotEnabled: null,
  nfcScanFail: null,
  noNfcSupport: null,
  openTableOrderMethodDineInUnavailable: null,
  paymentInProgress: null,
  quantityValueInput: { value: 3, min: 1, max: 12 },
  requireInAppScanner: null,
  selectScanMethod: null,
  whatsappTokenVerificationRedirect: null,
  whatsappTokenVerificationRetryEnd: null,
};

const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const;
const long = Array.from({ length: 40 }, (_, index) => `<p>Paragraph ${index + 1}</p>`).join('');
const choices = ['Newest', 'Price, low to high', 'Price, high to low', 'Most loved'].map((label, index) => ({
  label,
  value: index,
  selected: index === 0,
  disabled: index === 3,
}));

export function Dialogs() {
  const { navigate } = useNavigator();
  const [last, setLast] = useState<string[]>([]);
  const hear = (answer: string) => setLast((before) => [...before, answer].slice(-3));
  const answers = (answer: string) => () => hear(answer);
  const callbacks = {
    onContinue: answers('onContinue'),
    onCancel: answers('onCancel'),
    onRequestClose: answers('onRequestClose'),
    onNavToCoupons: answers('onNavToCoupons'),
    onUpdate: (quantity: number) => hear(`onUpdate ${quantity}`),
  };
  const own = {
    title: 'Remove this item?',
    text: 'You can add it again at any time.',
    buttons: [
      { text: 'Remove', onPress: answers('Remove') },
      { text: 'Keep', outlined: true, onPress: answers('Keep') },
    ],
    onRequestClose: answers('onRequestClose'),
  };
  const ownDialogs: Record<string, ParamsOf<'ModalDialog'>> = {
    'Own texts': own,
    'With a picture': { ...own, banner: Images.appinitSplash.uri },
    'With a cross': { ...own, showCloseButton: true },
    'At the bottom': { ...own, position: 'flex-end', showCloseButton: true },
    Long: { ...own, html: long },
    'Must be answered': { ...own, dismissable: false },
  };
  const select = (more: ParamsOf<'SelectorDialog'>) =>
    navigate('SelectorDialog', {
      title: 'Sort by',
      data: choices,
      onChange: (rows) => hear(rows.find(({ selected }) => selected)?.label ?? 'nothing'),
      ...more,
    });

  return (
    <>
      <Text>{`Last answers: ${last.join(', ')}`}</Text>
      <Sample name="ModalDialog" style={row}>
        {Object.entries(ownDialogs).map(([name, params]) => (
          <Button key={name} pill outlined title={name} onPress={() => navigate('ModalDialog', params)} />
        ))}
      </Sample>
      <Sample name="ModalDialog, ready-made" style={row}>
        {Object.entries(readyMade).map(([key, params]) => (
          <Button
            key={key}
            pill
            outlined
            title={key}
            onPress={() => navigate('ModalDialog', { key: key as DialogKey, ...callbacks, ...params })}
          />
        ))}
      </Sample>
      <Sample name="SelectorDialog" style={row}>
        <Button pill outlined title="Answers at once" onPress={() => select({})} />
        <Button
          pill
          outlined
          title="Answers by its button"
          onPress={() =>
            select({
              changeOnSelect: false,
              headerRight: { text: 'Done', onPress: (rows) => hear(`Done with ${rows.length} rows`) },
            })
          }
        />
        <Button
          pill
          outlined
          title="Long list"
          onPress={() =>
            select({ data: Array.from({ length: 40 }, (_, value) => ({ label: `Choice ${value}`, value })) })
          }
        />
      </Sample>
      <Sample name="ImageViewerModal and WebBrowserModal" style={row}>
        <Button
          pill
          outlined
          title="Picture"
          onPress={() => navigate('ImageViewerModal', { url: Images.appinitSplash.uri })}
        />
        <Button
          pill
          outlined
          title="Page with links"
          onPress={() => navigate('WebBrowserModal', { pageUrl: `${__CONF__.TRIAL_SERVER}/dev/web/links` })}
        />
      </Sample>
    </>
  );
}
