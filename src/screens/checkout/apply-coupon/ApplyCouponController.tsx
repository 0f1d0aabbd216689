/*
 * Takes a promo code through the lookup, the check against the current order and the opener's
 * callback. An error at one of these steps keeps the sheet open, except for a failure that calls
 * for signing in. Closing has two stages: `closeSheet` hides the sheet, and `onHidden` then leaves
 * the route.
 */
import { useRef, useState } from 'react';
import { fetchCouponTokensByToken } from '@/api/endpoints/coupons';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { isUnauthorized } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';
import { handleFailure } from '@/services/account/expired-session';
import { ApplyCouponView } from './ApplyCouponView';
import { getCouponTokenError, getLookupError, type PromoCodeUsage } from './promo-code-errors';

type ApplyCouponControllerProps = PromoCodeUsage &
  Pick<ParamsOf<'ApplyCouponModal'>, 'onApplyPromoCode' | 'onRequestLogin'>;

/**
 * Validates a promo code and passes it to the screen that opened this modal. That screen applies the code to
 * its cart.
 */
export function ApplyCouponController({
  onApplyPromoCode,
  onRequestLogin,
  ...usage
}: ApplyCouponControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [visible, setVisible] = useState(true);
  const [text, setText] = useState('');
  const [errors, setErrors] = useState('');
  // Carries the decision to sign in from the failed lookup to `onHidden`. Nothing rendered depends
  // on it, so it needs no state.
  const needsSignInRef = useRef(false);

  function closeSheet() {
    scope.close();
    setVisible(false);
  }

  const [onSearch, isBusy] = useAction(
    async () => {
      const promoCode = text.trim();
      // Don't apply the promo code when the sheet closes, which also triggers `onEndEditing`.
      if (!promoCode || scope.isClosed()) return;
      setErrors('');
      const { couponToken } = await fetchCouponTokensByToken({ token: promoCode }, scope);
      const error = getCouponTokenError(couponToken, usage);
      if (error) return setErrors(error);
      // Waits until the opener calls back. No argument counts as success, while `false` keeps the
      // sheet and its text for another try. Without a callback, a valid code simply closes the
      // sheet.
      const isApplied = await new Promise((resolve) =>
        onApplyPromoCode
          ? onApplyPromoCode(couponToken.token ?? promoCode, (ok = true) => resolve(ok))
          : resolve(true),
      );
      if (isApplied) closeSheet();
    },
    (failure) => {
      // Without `onRequestLogin` there is nowhere to send the customer, so an unauthorized lookup
      // is then handled like the other failures.
      needsSignInRef.current = Boolean(onRequestLogin) && isUnauthorized(failure);
      if (needsSignInRef.current) closeSheet();
      else handleFailure(failure, () => setErrors(getLookupError(failure)));
    },
  );

  return (
    <ApplyCouponView
      visible={visible}
      text={text}
      errors={errors}
      isBusy={isBusy}
      onChangeText={setText}
      onSearch={() => void onSearch()}
      onClose={closeSheet}
      onHidden={() => {
        // Leave this route first. In the opposite order, `back` could close the sign-in that
        // `onRequestLogin` opens.
        navigator.back();
        if (needsSignInRef.current) onRequestLogin?.();
      }}
    />
  );
}
