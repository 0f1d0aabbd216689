import { useRef } from 'react';
import { isRejectedByServer } from '@/api/error';
import type { ApiError } from '@/core/api-error';

/**
 * Returns a function that sends a write, and that can be retried if the response was lost. If the server
 * rejects the retry because the first attempt has succeeded, `recover` gets the input of that attempt. If the
 * server rejects the recovery too, the retry's error response is thrown.
 */
export function useRecoverableWrite<Input, Result>(
  send: (input: Input) => Promise<Result>,
  recover: (context: { unconfirmedInput: Input; input: Input; errorResponse: ApiError }) => Promise<Result>,
) {
  const unconfirmedRef = useRef<{ unconfirmedInput: Input }>(undefined);

  return async (input: Input): Promise<Result> => {
    try {
      return await send(input);
    } catch (failure) {
      if (!isRejectedByServer(failure)) unconfirmedRef.current = { unconfirmedInput: input };
      if (!isRejectedByServer(failure) || !unconfirmedRef.current) throw failure;
      return recover({ ...unconfirmedRef.current, input, errorResponse: failure }).catch(
        (recoveryFailure) => {
          throw isRejectedByServer(recoveryFailure) ? failure : recoveryFailure;
        },
      );
    }
  };
}
