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
import { forgetActivation, rememberActivation } from './started-activations';
import { type Activation, canSelfUse, isTransferable, type ShownToken } from './token-rules';
import { useTokenTransfer, useTokenUsage } from './token-writes';

/** Lifts the mask from a token's code, which uses the coupon up where the application may do that. */
export function useActivation(
  couponToken: ShownToken,
  setCouponToken: (token: ShownToken) => void,
  readAgain: () => Promise<{ secret?: string | null }>,
  wasStarted: boolean,
) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const toast = useToast();
  const transferToken = useTokenTransfer();
  const spendToken = useTokenUsage();
  const [reached, setActivation] = useState<Activation>('none');
  const activation = reached === 'none' && wasStarted ? 'pending' : reached;
  const [secret, setSecret] = useState<string | null>();

  const [onConfirmRequireCouponSecret, isActivating] = useRecordAction(
    async (token: ShownToken) => {
      let current = token;
      if (isTransferable(token) && token.transferState === 'transferable') {
        if (canSelfUse(token)) await rememberActivation(token);
        current = await transferToken(token, 'complete_transfer');
        setActivation('pending');
        setCouponToken(current);
        notifyOwnedCouponsChanged();
      }
      if (canSelfUse(token)) {
        const { couponTokenSecret } = await spendToken(token);
        void forgetActivation(token);
        const usageLeft = Math.max((token.usageLeft ?? 0) - 1, 0);
        setSecret(couponTokenSecret || token.qrCodeValue);
        setCouponToken({ ...current, usageLeft });
        if (!usageLeft) dispatch(removeCouponTokenAction({ couponToken: { id: token.id ?? 0 } }));
        notifyOwnedCouponsChanged();
        toast.show(t('screens.couponTokenDetail.toast.couponSecretActivateSuccess'));
      }
      setActivation('done');
    },
    async (failure) => Boolean((await readAgain()).secret) && !isRejectedByServer(failure),
  );

  async function onPressActivateCode() {
    const dialog = isTransferable(couponToken) ? 'requireTransferableCouponSecret' : 'requireCouponSecret';
    if (await showConfirmDialog(`screens.couponTokenDetail.modalDialog.${dialog}`, {}, navigator)) {
      await onConfirmRequireCouponSecret(couponToken);
    }
  }

  return { activation, secret, isActivating, onPressActivateCode };
}
