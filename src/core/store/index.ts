import { useDispatch, useSelector } from 'react-redux';
import {
  applyMiddleware,
  combineReducers,
  legacy_createStore as createStore,
  type Middleware,
  type Store,
} from 'redux';
import { appState } from '@/platform/app-state';
import { beforeRestart } from '@/platform/restart';
import { type Action, CLEAR_CART, CLEAR_STORE_STATE } from '../action-types';
import { app } from './app';
import { brand } from './brand';
import { cart, withStoredCarts } from './cart';
import { checksums } from './checksums';
import { commerceChannels } from './commerce-channels';
import { config } from './config';
import { country } from './country';
import { coupons } from './coupons';
import { currencies } from './currencies';
import { department } from './department';
import { favourite } from './favourite';
import { login } from './login';
import { metaDefinitions } from './meta-definitions';
import { orderMethod } from './order-method';
import { createWriter, readState } from './persistence';
import { pushNotifications } from './push-notifications';
import { screen } from './screen';
import { shop } from './shop';
import type { PersistedState } from './stored-state';
import { stores } from './stores';
import { systemSetting } from './system-setting';
import { userProfile } from './user-profile';

export const rootReducer = {
  app,
  brand,
  cart,
  checksums,
  commerceChannels,
  config,
  country,
  coupons,
  currencies,
  department,
  favourite,
  login,
  metaDefinitions,
  orderMethod,
  pushNotifications,
  screen,
  shop,
  stores,
  systemSetting,
  userProfile,
};

export type RootState = { [Slice in keyof typeof rootReducer]: ReturnType<(typeof rootReducer)[Slice]> };

/** What asynchronous action creators return; dispatching it gives back its result. */
export type ThunkAction<Result> = (dispatch: AppDispatch, getState: () => RootState) => Result;

export interface AppDispatch {
  <Dispatched extends Action>(action: Dispatched): Dispatched;
  <Result>(action: ThunkAction<Result>): Result;
}

type StateStore = Omit<Store<RootState, Action>, 'dispatch'> & { dispatch: AppDispatch };

const RESTORED = '@@store/RESTORED';
type Restored = { type: typeof RESTORED; slices: PersistedState };

const combined = combineReducers(rootReducer);

function reducer(state: RootState | undefined, action: Action | Restored): RootState {
  return action.type === RESTORED ? { ...state!, ...action.slices } : combined(state, action);
}

const signOutListeners = new Set<() => void>();

/** Calls the listener after each sign-out, for state kept outside the store. */
export function onSignOut(listener: () => void) {
  signOutListeners.add(listener);
  return () => signOutListeners.delete(listener);
}

const actionFunctions: Middleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === 'function' ? action(dispatch, getState) : next(action);

const signOuts: Middleware = () => (next) => (action) => {
  const result = next(action);
  if ((action as Action).type === CLEAR_STORE_STATE) for (const listener of signOutListeners) listener();
  return result;
};

export const middlewares = [actionFunctions, signOuts];

export const stateStore = createStore(reducer, applyMiddleware(...middlewares)) as unknown as StateStore;

const writer = readState(stateStore.getState()).then(({ slices, isUnread }) => {
  stateStore.dispatch({ type: RESTORED, slices } as unknown as Action);
  const own = createWriter(stateStore.getState, isUnread);
  stateStore.subscribe(own.update);
  beforeRestart(own.flush);
  appState.onChange((state) => {
    if (state !== 'active') own.flush();
  });
  return own;
});

export const persistor = {
  /** Resolves, and never rejects, when the stored state has been restored. Nothing is dispatched before. */
  restored: writer.then(() => {}),
  /** Resolves when everything dispatched so far is stored. */
  flush: () => writer.then(({ flush }) => flush()),
  isSessionOutdated: () => writer.then(({ isSessionOutdated: isOvertaken }) => isOvertaken()),
  /** Takes over the carts that another tab of the browser has stored since this one was left. */
  async loadCartsFromOtherTabs() {
    const { foreignCarts } = await writer;
    const stored = await foreignCarts(cart(undefined, { type: CLEAR_CART }));
    if (!stored) return;
    const { cart: own, orderMethod } = stateStore.getState();
    const next = withStoredCarts(own, stored, orderMethod.orderMethod.commerceChannel);
    stateStore.dispatch({ type: RESTORED, slices: { cart: next } } as unknown as Action);
  },
};

export const useAppSelector = useSelector.withTypes<RootState>();
// Called and not just renamed: the bundler would add a second copy of the library for a new name of its function.
export const useAppDispatch = () => useDispatch() as unknown as AppDispatch;
