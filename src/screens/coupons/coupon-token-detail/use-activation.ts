import { useState } from 'react';
import { createCouponTokenTransfer, createCouponUsages } from '@/api/endpoints/coupons';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useAction } from '@/components/hooks/action';
import { useToast } from '@/components/overlays/toast-kit';
import { removeCouponTokenAction } from '@/core/actions';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { useAppDispatch } from '@/core/store';
import { askToConfirm } from '@/helpers/ask-dialog';
import { type Activation, canSelfUse, isTransferable, type ShownToken } from './token-rules';

/** Lifts the mask from a token's code, which uses the coupon up where the application may do that. */
export function useActivation(couponToken: ShownToken, setCouponToken: (token: ShownToken) => void) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const toast = useToast();
  const [activation, setActivation] = useState<Activation>('none');
  const [secret, setSecret] = useState<string | null>();

  const [onConfirmRequireCouponSecret, isActivating] = useAction(async (token: ShownToken) => {
    const { id = 0, qrCodeValue, usageLeft } = token;
    if (isTransferable(token) && token.transferState === 'transferable') {
      const reply = await createCouponTokenTransfer({ id, actionType: 'complete_transfer' });
      setActivation('pending');
      setCouponToken(reply.couponToken);
      notifyOwnedCouponsChanged();
    }
    if (canSelfUse(token)) {
      const { couponUsage } = await createCouponUsages({ couponTokenQrCode: qrCodeValue });
      setSecret(couponUsage.couponTokenSecret || qrCodeValue);
      if ((usageLeft ?? 0) < 2) dispatch(removeCouponTokenAction({ couponToken: { id } }));
      notifyOwnedCouponsChanged();
      toast.show(t('screens.couponTokenDetail.toast.couponSecretActivateSuccess'));
    }
    setActivation('done');
  });

  async function onPressActivateCode() {
    const dialog = isTransferable(couponToken) ? 'requireTransferableCouponSecret' : 'requireCouponSecret';
    if (await askToConfirm(`screens.couponTokenDetail.modalDialog.${dialog}`, {}, navigator)) {
      await onConfirmRequireCouponSecret(couponToken);
    }
  }

  return { activation, secret, isActivating, onPressActivateCode };
}
