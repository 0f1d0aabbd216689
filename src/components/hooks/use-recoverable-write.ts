import { useRef } from 'react';
import { isRejectedByServer } from '@/api/error';
import type { ApiError } from '@/core/api-error';

/**
 * For a write that the customer sends again after its reply was lost, and that the server then refuses because it
 * has carried out the first one. `recover` gets the input of the unanswered attempt; if it is refused too, the
 * first refusal stands.
 */
export function useRecoverableWrite<Input, Result>(
  send: (input: Input) => Promise<Result>,
  recover: (attempts: { unanswered: Input; input: Input; refusal: ApiError }) => Promise<Result>,
) {
  const lost = useRef<{ unanswered: Input }>(undefined);

  return async (input: Input): Promise<Result> => {
    try {
      return await send(input);
    } catch (failure) {
      if (!isRejectedByServer(failure)) lost.current = { unanswered: input };
      if (!isRejectedByServer(failure) || !lost.current) throw failure;
      return recover({ ...lost.current, input, refusal: failure }).catch((second) => {
        throw isRejectedByServer(second) ? failure : second;
      });
    }
  };
}
