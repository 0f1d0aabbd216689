import { useRef } from 'react';
import { isRejectedByServer } from '@/api/error';
import type { ApiError } from '@/core/api-error';

/**
 * Returns a function that sends a write, and that can be called again after a lost response. The server may
 * reject this retry because the first attempt has succeeded. `recover` then has to get the result in another
 * way. If the server rejects the recovery too, throws the retry's error response.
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
