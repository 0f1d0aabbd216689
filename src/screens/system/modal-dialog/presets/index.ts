import { t } from '@/core/locale';
import { OrderMethodService } from '@/core/order-method';
import type { DialogKey } from '@/core/routes';
import { stateStore } from '@/core/store';
import { device } from '@/platform/device';
import { assignOrderSuccess } from './assign-order-success';
import { continueButton, dismissButton, notice, type Preset, question, statement } from './preset';
import { quantityValueInput } from './quantity-value-input';

/** The dialog presets. The opener passes a preset's name as `key`, with callbacks for its buttons. */
export const modalParams: Record<DialogKey, Preset> = {
  assignOrderBelongsToOther: statement('assignOrderBelongsToOther'),
  assignOrderConfirmation: question('assignOrderConfirmation'),
  assignOrderNotFound: statement('assignOrderNotFound'),
  assignOrderOrderStateInvalid: statement('assignOrderOrderStateInvalid'),
  assignOrderShopifyOrderNotFound: statement('assignOrderShopifyOrderNotFound'),
  assignOrderSuccess,

  callForServiceRequestReceived: () => ({
    ...notice('callForServiceRequestReceived'),
    buttons: [{ ...dismissButton('callForServiceRequestReceived'), outlined: false }],
  }),

  couponAutoAssignItemProductNotFound({ params }) {
    const hasOthers = OrderMethodService.getAvailableOrderMethod().length > 1;
    const others = continueButton('couponAutoAssignItemProductNotFound', params.onContinue);
    const dismiss = dismissButton('couponAutoAssignItemProductNotFound');
    return {
      ...notice('couponAutoAssignItemProductNotFound'),
      buttons: hasOthers ? [others, dismiss] : [dismiss],
    };
  },

  declineOrderConfirmation: question('declineOrderConfirmation'),

  nfcNotEnabled(dialog) {
    const { buttons = [], ...fields } = question('nfcNotEnabled')(dialog);
    // Only Android has an NFC setting to open.
    return { ...fields, buttons: device.os === 'android' ? buttons : buttons.slice(1) };
  },

  nfcScanFail: question('nfcScanFail'),
  noNfcSupport: question('noNfcSupport'),
  openTableOrderMethodDineInUnavailable: statement('openTableOrderMethodDineInUnavailable'),
  paymentInProgress: statement('paymentInProgress'),
  quantityValueInput,
  requireInAppScanner: question('requireInAppScanner'),

  selectScanMethod({ params, navigator }) {
    const { key, ...forwarded } = params;
    const isSignedIn = () => stateStore.getState().userProfile.user.isLoggedIn;
    return {
      ...notice('selectScanMethod'),
      buttons: [
        {
          text: t('screens.modalDialog.modalParams.selectScanMethod.buttons.scanTag'),
          onPress: () =>
            isSignedIn()
              ? navigator.navigate('NfcScan', forwarded)
              : navigator.navigate('LoginRegisterModal'),
        },
        {
          text: t('screens.modalDialog.modalParams.selectScanMethod.buttons.scanQrCode'),
          onPress: () => navigator.navigate('CameraModal', forwarded),
        },
        dismissButton('selectScanMethod'),
      ],
    };
  },

  whatsappTokenVerificationRedirect: question('whatsappTokenVerificationRedirect'),
  whatsappTokenVerificationRetryEnd: question('whatsappTokenVerificationRetryEnd'),
};
