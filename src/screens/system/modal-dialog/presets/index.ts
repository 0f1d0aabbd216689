/*
 * Maps each dialog key to a function that turns the caller's parameters into dialog options. Most
 * entries come from the alert and confirmation factories and differ only in their texts. The
 * others are written out because they need other buttons, their own content or a check of the
 * order methods, the platform or the login. Texts and conditions are read when a preset is called,
 * not when the map is created.
 */
import { t } from '@/core/locale';
import { OrderMethodService } from '@/core/order-method';
import type { DialogKey } from '@/core/routes';
import { stateStore } from '@/core/store';
import { device } from '@/platform/device';
import { assignOrderSuccess } from './assign-order-success';
import {
  createAlertPreset,
  createConfirmationPreset,
  createContinueButton,
  createDismissButton,
  getDialogText,
  type Preset,
} from './preset';
import { quantityValueInput } from './quantity-value-input';

/** The presets of the dialogs that callers can open by `key`. Callers pass the callbacks for the buttons. */
export const modalParams: Record<DialogKey, Preset> = {
  assignOrderBelongsToOther: createAlertPreset('assignOrderBelongsToOther'),
  assignOrderConfirmation: createConfirmationPreset('assignOrderConfirmation'),
  assignOrderNotFound: createAlertPreset('assignOrderNotFound'),
  assignOrderOrderStateInvalid: createAlertPreset('assignOrderOrderStateInvalid'),
  assignOrderShopifyOrderNotFound: createAlertPreset('assignOrderShopifyOrderNotFound'),
  assignOrderSuccess,

  // `createDismissButton` outlines its button. The override comes after the spread, so this single
  // button isn't outlined.
  callForServiceRequestReceived: () => ({
    ...getDialogText('callForServiceRequestReceived'),
    buttons: [{ ...createDismissButton('callForServiceRequestReceived'), outlined: false }],
  }),

  // Shows the continue button only if there is more than one order method. With one or none, the
  // cancel button stands alone.
  couponAutoAssignItemProductNotFound({ params }) {
    const hasOtherOrderMethods = OrderMethodService.getAvailableOrderMethod().length > 1;
    const otherOrderMethodsButton = createContinueButton(
      'couponAutoAssignItemProductNotFound',
      params.onContinue,
    );
    const cancelButton = createDismissButton('couponAutoAssignItemProductNotFound');
    return {
      ...getDialogText('couponAutoAssignItemProductNotFound'),
      buttons: hasOtherOrderMethods ? [otherOrderMethodsButton, cancelButton] : [cancelButton],
    };
  },

  declineOrderConfirmation: createConfirmationPreset('declineOrderConfirmation'),

  // `slice(1)` relies on the confirmation factory putting the continue button first. If that order
  // changes, iOS would lose the wrong button. The default of `[]` covers options without buttons.
  nfcNotEnabled(dialog) {
    const { buttons = [], ...fields } = createConfirmationPreset('nfcNotEnabled')(dialog);
    // Only Android has NFC settings that an app can open, so remove the continue button on iOS.
    return { ...fields, buttons: device.os === 'android' ? buttons : buttons.slice(1) };
  },

  nfcScanFail: createConfirmationPreset('nfcScanFail'),
  noNfcSupport: createConfirmationPreset('noNfcSupport'),
  openTableOrderMethodDineInUnavailable: createAlertPreset('openTableOrderMethodDineInUnavailable'),
  paymentInProgress: createAlertPreset('paymentInProgress'),
  quantityValueInput,
  requireInAppScanner: createConfirmationPreset('requireInAppScanner'),

  // `key` identifies this dialog, so it is removed before the other parameters go to the scan
  // screens.
  selectScanMethod({ params, navigator }) {
    const { key, ...forwardedParams } = params;
    // This is a function so that the login state is read when the button is pressed, not when the
    // dialog renders.
    const isSignedIn = () => stateStore.getState().userProfile.user.isLoggedIn;
    return {
      ...getDialogText('selectScanMethod'),
      buttons: [
        {
          text: t('screens.modalDialog.modalParams.selectScanMethod.buttons.scanTag'),
          // Without a login, the login modal opens and gets none of the forwarded parameters.
          onPress: () =>
            isSignedIn()
              ? navigator.navigate('NfcScan', forwardedParams)
              : navigator.navigate('LoginRegisterModal'),
        },
        {
          text: t('screens.modalDialog.modalParams.selectScanMethod.buttons.scanQrCode'),
          // Unlike the tag scan, this button doesn't check the login.
          onPress: () => navigator.navigate('CameraModal', forwardedParams),
        },
        createDismissButton('selectScanMethod'),
      ],
    };
  },

  whatsappTokenVerificationRedirect: createConfirmationPreset('whatsappTokenVerificationRedirect'),
  whatsappTokenVerificationRetryEnd: createConfirmationPreset('whatsappTokenVerificationRetryEnd'),
};
