import { useEffect, useState } from 'react';
import { getPrefetchedData, takePrefetchedData } from '@/api/prefetch';
import { type RequestScope, useRequestScope } from '@/api/scope';
import { type ApiError, isNotFound } from '@/core/api-error';
import { logger } from '@/core/logger';
import { alertErrorMessage } from '@/helpers/errors';
import { useLatest } from '@/platform/use-latest';

export interface RequestOptions<Data> {
  /**
   * The request's parameters, which have to be JSON-serialisable. When they change, the hook discards the
   * data and sends the request again.
   */
  query?: unknown;
  /**
   * Set this to false to delay the request until its parameters are known. The status is `loading` until
   * then.
   */
  enabled?: boolean;
  /**
   * The key that was passed to `prefetch`. If the data has been prefetched, it is available on the first
   * render.
   */
  prefetchKey?: string;
  /** Called with the data of each successful response, except for responses to outdated requests. */
  onData?: (data: Data) => void;
  /** Called when a `refresh` fails and the old data stays visible. Shows an alert by default. */
  onRefreshFailure?: (failure: ApiError | undefined) => void;
}

type RequestOutcome<Data> =
  | { status: 'loading'; data: undefined; failure: undefined }
  | { status: 'failed'; data: undefined; failure: ApiError | undefined }
  /** `failure` is set if the last refresh has failed. */
  | { status: 'ready'; data: Data; failure: ApiError | undefined };

/** These functions have a stable identity, and their promises never reject. */
interface RequestControls<Data> {
  /**
   * Discards the data and loads it again. Pass this to `FailureView`, which also calls it when the device is
   * back online.
   */
  reload: () => Promise<void>;
  /**
   * Refreshes the data for pull-to-refresh. In the meantime, the old data stays visible and `refreshing` is
   * true.
   */
  refresh: () => Promise<void>;
  /**
   * Refreshes the data without a loading indicator or an alert, for example when the screen regains focus.
   * Resolves to `false` if this fails and the old data stays visible.
   */
  revalidate: () => Promise<boolean>;
  /**
   * Replaces the data, for example after an action, and cancels the running request. An updater function is
   * only called if the data has loaded.
   */
  setData: (next: Data | ((data: Data) => Data)) => void;
}

export type RequestResult<Data> = RequestOutcome<Data> & RequestControls<Data> & { refreshing: boolean };

interface RequestState<Data> {
  /** The serialised query to which the outcome belongs. */
  key?: string;
  outcome: RequestOutcome<Data>;
  refreshing: boolean;
}

interface LoaderOptions<Data> extends RequestOptions<Data> {
  key: string;
  load: (scope: RequestScope) => Promise<Data>;
}

const LOADING_OUTCOME = { status: 'loading', data: undefined, failure: undefined } as const;
const INITIAL_STATE = { outcome: LOADING_OUTCOME, refreshing: false };

function createInitialState<Data>({ prefetchKey, key, enabled }: LoaderOptions<Data>): RequestState<Data> {
  const data = prefetchKey && enabled ? getPrefetchedData<Data>(prefetchKey) : undefined;
  if (data === undefined) return INITIAL_STATE;
  return { key, outcome: { status: 'ready', data, failure: undefined }, refreshing: false };
}

function createLoader<Data>(
  scope: RequestScope,
  getOptions: () => LoaderOptions<Data>,
  initialState: RequestState<Data>,
  onChange: (state: RequestState<Data>) => void,
) {
  let state = initialState;
  let latestRunId = 0;

  const updateState = (nextState: RequestState<Data>) => {
    state = nextState;
    onChange(nextState);
  };
  const getOutcome = () => (state.key === getOptions().key ? state.outcome : LOADING_OUTCOME);
  const stop = () => {
    latestRunId += 1;
    scope.cancel();
  };

  async function run(mode: 'start' | 'reload' | 'refresh' | 'revalidate') {
    const { prefetchKey, key, load, enabled } = getOptions();
    if (!enabled || scope.isClosed()) return;
    stop();
    const runId = latestRunId;
    const discardsData = mode === 'start' || mode === 'reload';
    const previousOutcome = discardsData || getOutcome().status !== 'ready' ? LOADING_OUTCOME : getOutcome();
    if (previousOutcome === LOADING_OUTCOME) updateState(INITIAL_STATE);
    else if (mode === 'refresh') updateState({ ...state, refreshing: true });

    let data: Data;
    try {
      const prefetchedData =
        mode === 'start' && prefetchKey ? await takePrefetchedData<Data>(prefetchKey) : undefined;
      if (runId !== latestRunId) return;
      data = prefetchedData ?? (await load(scope));
    } catch (error) {
      if (runId !== latestRunId) return;
      // Report instances of `Error`, because they are bugs in the app. Error responses are plain objects.
      if (error instanceof Error) logger.error('Unexpected error in a request', error);
      const failure = error as ApiError | undefined;
      // Hide the old data if the record no longer exists.
      const keepsData = previousOutcome.status === 'ready' && !isNotFound(failure);
      const outcome: RequestOutcome<Data> = keepsData
        ? { ...previousOutcome, failure }
        : { status: 'failed', data: undefined, failure };
      const wasRefreshing = state.refreshing;
      updateState({ key, outcome, refreshing: false });
      if (wasRefreshing && keepsData) (getOptions().onRefreshFailure ?? alertErrorMessage)(failure);
      return;
    }
    if (runId !== latestRunId) return;
    updateState({ key, outcome: { status: 'ready', data, failure: undefined }, refreshing: false });
    getOptions().onData?.(data);
  }

  const controls: RequestControls<Data> = {
    reload: () => run('reload'),
    refresh: () => run('refresh'),
    async revalidate() {
      await run('revalidate');
      const { status, failure } = getOutcome();
      return status !== 'ready' || !failure;
    },
    setData(next) {
      const previousOutcome = getOutcome();
      const isUpdater = typeof next === 'function';
      if (isUpdater && previousOutcome.status !== 'ready') return;
      const data = isUpdater ? (next as (data: Data) => Data)(previousOutcome.data as Data) : next;
      stop();
      updateState({
        key: getOptions().key,
        outcome: { status: 'ready', data, failure: undefined },
        refreshing: false,
      });
    },
  };

  /**
   * Loads the data, or uses prefetched data on the first render. Called on mount and whenever the query
   * changes.
   */
  function start() {
    const { data } = getOutcome();
    if (state !== initialState || data === undefined) return void run('start');
    void takePrefetchedData(getOptions().prefetchKey!);
    getOptions().onData?.(data);
  }
  return { controls, start, stop };
}

/**
 * Loads data for a component. Ignores responses to outdated requests.
 *
 *     const order = useRequest((scope) => fetchOrder({ id }, scope), { query: id });
 *     if (order.status === 'failed') return <FailureView failure={order.failure} onRetry={order.reload} />;
 */
export function useRequest<Data>(
  load: (scope: RequestScope) => Promise<Data>,
  { enabled = true, ...options }: RequestOptions<NoInfer<Data>> = {},
): RequestResult<Data> {
  const scope = useRequestScope();
  const key = JSON.stringify(options.query) ?? '';
  const optionsRef = useLatest({ ...options, enabled, key, load });
  const [initialState] = useState(() => createInitialState(optionsRef.current));
  const [state, setState] = useState(initialState);
  const [{ controls, start, stop }] = useState(() =>
    createLoader<Data>(scope, () => optionsRef.current, initialState, setState),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: `key` and `enabled` restart the request
  useEffect(() => {
    start();
    return stop;
  }, [start, stop, key, enabled]);

  const { outcome, refreshing } = enabled && state.key === key ? state : INITIAL_STATE;
  return { ...outcome, ...controls, refreshing };
}
