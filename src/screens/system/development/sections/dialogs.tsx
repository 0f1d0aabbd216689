/*
 * Opens the app's dialogs through the navigator and reports what they call back. Each button
 * navigates to a dialog route with parameters that are built here, and the handlers in those
 * parameters append their name to a short log at the top of the section. Preset dialogs are
 * selected by key, whereas the custom ones pass their own text and buttons.
 */
import { useState } from 'react';
import { Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { __CONF__ } from '@/core/config';
import { useNavigator } from '@/core/navigator';
import type { DialogKey, ParamsOf } from '@/core/routes';
import { Images } from '@/theme/images';
import { Sample } from '../Sample';

/**
 * The Record type demands an entry for each DialogKey, so a newly added key fails type checking
 * until it is listed here and gets its button. Null means that the preset needs no extra
 * parameters, and spreading it adds nothing.
 */
const presetParams: Record<DialogKey, ParamsOf<'ModalDialog'> | null> = {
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

const rowStyle = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const;
/**
 * Builds "Paragraph 1" to "Paragraph 40", enough content to test how a dialog handles a long body.
 */
const longHtml = Array.from({ length: 40 }, (_, index) => `<p>Paragraph ${index + 1}</p>`).join('');
/**
 * The values are the positions 0 to 3. 'Newest' starts out selected and 'Most loved' is disabled,
 * so the list shows both special states.
 */
const sortOptions = ['Newest', 'Price, low to high', 'Price, high to low', 'Most loved'].map(
  (label, index) => ({
    label,
    value: index,
    selected: index === 0,
    disabled: index === 3,
  }),
);

export function DialogsSection() {
  const { navigate } = useNavigator();
  // Keeps the three latest names, oldest first. With A, B and C in the log, a call named D leaves
  // B, C and D.
  const [lastCallbacks, setLastCallbacks] = useState<string[]>([]);
  // The updater form matters because an open dialog holds handlers from the render in which it was
  // opened. Reading the state directly there would drop entries logged since.
  const logCallback = (name: string) =>
    setLastCallbacks((previousCallbacks) => [...previousCallbacks, name].slice(-3));
  // Returns a handler that ignores its arguments and logs a fixed name, so it fits callbacks of
  // different signatures.
  const createCallback = (name: string) => () => logCallback(name);
  // Passed to every preset, whichever of them it uses, so the log reveals which callback a preset
  // triggers.
  const callbacks = {
    onContinue: createCallback('onContinue'),
    onCancel: createCallback('onCancel'),
    onRequestClose: createCallback('onRequestClose'),
    onNavToCoupons: createCallback('onNavToCoupons'),
    // Logs the number as well, so choosing 5 in the quantity dialog adds "onUpdate 5".
    onUpdate: (quantity: number) => logCallback(`onUpdate ${quantity}`),
  };
  // The base for the custom dialogs below, which spread it and then add or override single
  // options.
  const dialogParams = {
    title: 'Remove this item?',
    text: 'You can add it again at any time.',
    buttons: [
      { text: 'Remove', onPress: createCallback('Remove') },
      { text: 'Keep', outlined: true, onPress: createCallback('Keep') },
    ],
    onRequestClose: createCallback('onRequestClose'),
  };
  // The keys are the button titles. The handlers stay those of the base, so the log looks the same
  // for each variation.
  const customDialogs: Record<string, ParamsOf<'ModalDialog'>> = {
    'Custom text': dialogParams,
    'With an image': { ...dialogParams, banner: Images.appinitSplash.uri },
    'With a close button': { ...dialogParams, showCloseButton: true },
    'At the bottom': { ...dialogParams, position: 'flex-end', showCloseButton: true },
    Long: { ...dialogParams, html: longHtml },
    'Not dismissable': { ...dialogParams, dismissable: false },
  };
  // The given params are spread last and therefore win over the defaults: the long list replaces
  // the data but keeps the title and onChange.
  const openSelectorDialog = (params: ParamsOf<'SelectorDialog'>) =>
    navigate('SelectorDialog', {
      title: 'Sort by',
      data: sortOptions,
      // Expects rows that carry their selected flag and logs the label of the first selected one,
      // or "nothing" if there is none.
      onChange: (rows) => logCallback(rows.find(({ selected }) => selected)?.label ?? 'nothing'),
      ...params,
    });

  // For presets, the key and shared callbacks come first and the preset's own parameters last, so
  // an entry in presetParams can override a callback.
  return (
    <>
      <Text>{`Last callbacks: ${lastCallbacks.join(', ')}`}</Text>
      <Sample name="ModalDialog" style={rowStyle}>
        {Object.entries(customDialogs).map(([name, params]) => (
          <Button key={name} pill outlined title={name} onPress={() => navigate('ModalDialog', params)} />
        ))}
      </Sample>
      <Sample name="ModalDialog presets" style={rowStyle}>
        {Object.entries(presetParams).map(([key, params]) => (
          <Button
            key={key}
            pill
            outlined
            title={key}
            onPress={() => navigate('ModalDialog', { key: key as DialogKey, ...callbacks, ...params })}
          />
        ))}
      </Sample>
      <Sample name="SelectorDialog" style={rowStyle}>
        <Button pill outlined title="Close on selection" onPress={() => openSelectorDialog({})} />
        <Button
          pill
          outlined
          title="With a Done button"
          onPress={() =>
            openSelectorDialog({
              changeOnSelect: false,
              headerRight: { text: 'Done', onPress: (rows) => logCallback(`Done with ${rows.length} rows`) },
            })
          }
        />
        <Button
          pill
          outlined
          title="Long list"
          onPress={() =>
            openSelectorDialog({
              data: Array.from({ length: 40 }, (_, value) => ({ label: `Choice ${value}`, value })),
            })
          }
        />
      </Sample>
      <Sample name="ImageViewerModal and WebBrowserModal" style={rowStyle}>
        <Button
          pill
          outlined
          title="Image"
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
