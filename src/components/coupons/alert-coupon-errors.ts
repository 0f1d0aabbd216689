import type { ApiError } from '@/core/api-error';
import { alertErrorMessage } from '@/helpers/errors';
import { handleFailure } from '@/services/account/expired-session';

/** Shows each distinct reason why the server rejected a coupon. Handles any other failure as usual. */
export function alertCouponErrors(failure: unknown) {
  const errors = (failure as ApiError | undefined)?.batchActionErrors ?? [];
  if (!errors.length) return handleFailure(failure);
  const distinctErrors = errors.filter(
    ({ code }, index) => errors.findIndex((other) => other.code === code) === index,
  );
  for (const { message } of distinctErrors) alertErrorMessage(message);
}
