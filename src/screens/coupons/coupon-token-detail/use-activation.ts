/*
 * Runs the activation of a coupon token and holds its progress and the revealed code as local
 * state. After the customer confirms, a transferable token is first made non-transferable, then
 * used if the customer can do so without staff. Each step updates the caller's token, so an
 * interrupted activation can resume at the second step.
 */
import { useState } from 'react';
import { isRejectedByServer } from '@/api/error';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useRecordAction } from '@/components/hooks/action';
import { useToast } from '@/components/overlays/toast-kit';
import { removeCouponTokenAction } from '@/core/actions';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { useAppDispatch } from '@/core/store';
import { showConfirmDialog } from '@/helpers/show-dialog';
import { clearStartedActivation, storeStartedActivation } from './started-activations';
import { type Activation, canSelfUse, isTransferable, type PartialToken } from './token-rules';
import { useTokenTransfer, useTokenUsage } from './token-writes';

/** Activates a token, which reveals its code. Also uses the coupon if that is possible without staff. */
export function useActivation(
  couponToken: PartialToken,
  setCouponToken: (token: PartialToken) => void,
  reloadToken: () => Promise<{ secret?: string | null }>,
  wasActivationStarted: boolean,
) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const toast = useToast();
  const transferToken = useTokenTransfer();
  const createUsage = useTokenUsage();
  const [currentActivation, setActivation] = useState<Activation>('none');
  // The stored entry counts only until this hook sets a state itself, so `done` is not turned back
  // into `pending`.
  const activation = currentActivation === 'none' && wasActivationStarted ? 'pending' : currentActivation;
  const [secret, setSecret] = useState<string | null>();

  const [onConfirmRequireCouponSecret, isActivating] = useRecordAction(
    async (token: PartialToken) => {
      let updatedToken = token;
      // A resumed activation has the state `completed`, so it skips this request.
      if (isTransferable(token) && token.transferState === 'transferable') {
        // Stored before the request, so the entry exists even if the app closes right after the
        // server has completed the transfer.
        if (canSelfUse(token)) await storeStartedActivation(token);
        updatedToken = await transferToken(token, 'complete_transfer');
        // Without `pending`, `getQrArea` would treat the `completed` token as an accepted gift and
        // show its code.
        setActivation('pending');
        setCouponToken(updatedToken);
        notifyOwnedCouponsChanged();
      }
      if (canSelfUse(token)) {
        const { couponTokenSecret } = await createUsage(token);
        void clearStartedActivation(token);
        // Three uses become 2; one, zero or a missing count becomes 0, which also triggers the
        // removal below.
        const usageLeft = Math.max((token.usageLeft ?? 0) - 1, 0);
        setSecret(couponTokenSecret || token.qrCodeValue);
        setCouponToken({ ...updatedToken, usageLeft });
        if (!usageLeft) dispatch(removeCouponTokenAction({ couponToken: { id: token.id ?? 0 } }));
        notifyOwnedCouponsChanged();
        toast.show(t('screens.couponTokenDetail.toast.couponSecretActivateSuccess'));
      }
      setActivation('done');
    },
    async (failure) => Boolean((await reloadToken()).secret) && !isRejectedByServer(failure),
  );

  async function onPressActivateCode() {
    const dialogKey = isTransferable(couponToken) ? 'requireTransferableCouponSecret' : 'requireCouponSecret';
    if (await showConfirmDialog(`screens.couponTokenDetail.modalDialog.${dialogKey}`, {}, navigator)) {
      await onConfirmRequireCouponSecret(couponToken);
    }
  }

  return { activation, secret, isActivating, onPressActivateCode };
}
