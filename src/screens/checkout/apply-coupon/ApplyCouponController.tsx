import { useRef, useState } from 'react';
import { fetchCouponTokensByToken } from '@/api/endpoints/coupons';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { isUnauthorized } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';
import { handleFailure } from '@/services/account/expired-session';
import { ApplyCouponView } from './ApplyCouponView';
import { lookupError, tokenError, type Usage } from './promo-code-errors';

type Props = Usage & Pick<ParamsOf<'ApplyCouponModal'>, 'onApplyPromoCode' | 'onRequestLogin'>;

/** Looks a promo code up and hands it to the opener, which applies it to its own cart. */
export function ApplyCouponController({ onApplyPromoCode, onRequestLogin, ...usage }: Props) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [visible, setVisible] = useState(true);
  const [text, setText] = useState('');
  const [errors, setErrors] = useState('');
  const asksToSignIn = useRef(false);

  function onClose() {
    scope.close();
    setVisible(false);
  }

  const [onSearch, isBusy] = useAction(
    async () => {
      const token = text.trim();
      // Closing the sheet ends the editing too, which must not apply the code.
      if (!token || scope.isClosed()) return;
      setErrors('');
      const { couponToken } = await fetchCouponTokensByToken({ token }, scope);
      const error = tokenError(couponToken, usage);
      if (error) return setErrors(error);
      const succeeded = await new Promise((resolve) =>
        onApplyPromoCode
          ? onApplyPromoCode(couponToken.token ?? token, (ok = true) => resolve(ok))
          : resolve(true),
      );
      if (succeeded) onClose();
    },
    (failure) => {
      asksToSignIn.current = Boolean(onRequestLogin) && isUnauthorized(failure);
      if (asksToSignIn.current) onClose();
      else handleFailure(failure, () => setErrors(lookupError(failure)));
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
      onClose={onClose}
      onHidden={() => {
        navigator.back();
        if (asksToSignIn.current) onRequestLogin?.();
      }}
    />
  );
}
