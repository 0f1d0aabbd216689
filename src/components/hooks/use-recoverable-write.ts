import { useRef } from 'react';
import { isRejectedByServer } from '@/api/error';
import type { ApiError } from '@/core/api-error';

/**
 * Returns a function that sends a write request and can be called again after a network error. The server may
 * reject the retry because the first attempt has already succeeded. In that case, `recover` has to get the
 * result in another way. If the server also rejects the recovery, the function throws the retry's error
 * response.
 */
export function useRecoverableWrite<Input, Result>(
  send: (input: Input) => Promise<Result>,
  recover: (context: { unconfirmedInput: Input; input: Input; errorResponse: ApiError }) => Promise<Result>,
) {
  const unconfirmedWriteRef = useRef<{ unconfirmedInput: Input }>(undefined);

  return async (input: Input): Promise<Result> => {
    try {
      return await send(input);
    } catch (failure) {
      if (!isRejectedByServer(failure)) unconfirmedWriteRef.current = { unconfirmedInput: input };
      if (!isRejectedByServer(failure) || !unconfirmedWriteRef.current) throw failure;
      return recover({ ...unconfirmedWriteRef.current, input, errorResponse: failure }).catch(
        (recoveryFailure) => {
          throw isRejectedByServer(recoveryFailure) ? failure : recoveryFailure;
        },
      );
    }
  };
}
