import {
  type Action,
  AUTH_INIT_APP,
  CART_CHANGED,
  CLEAR_STORE_STATE,
  LOGIN_AUTH_TOKEN_CHANGED,
  LOGIN_CANCEL,
  LOGIN_ERROR,
  LOGIN_LOADING,
} from '../action-types';

export interface LoginState {
  auth: {
    isSuccess: boolean;
    isLoading: boolean;
    /** Kept in the credential store, never in the snapshot. */
    token: string | null;
    userId: number | string | null;
    /** The last cart received from the server. */
    cartId: string | null;
  };
}

const initial: LoginState = {
  auth: { isSuccess: false, isLoading: false, token: null, userId: null, cartId: null },
};

export function login(state: LoginState = initial, action: Action): LoginState {
  const change = (auth: Partial<LoginState['auth']>) => ({ auth: { ...state.auth, ...auth } });
  switch (action.type) {
    case LOGIN_LOADING:
      return change({ isLoading: true });
    case LOGIN_CANCEL:
    case LOGIN_ERROR:
      return change({ isLoading: false, isSuccess: false });
    case LOGIN_AUTH_TOKEN_CHANGED:
      return change({ token: action.authToken, userId: action.userId, isLoading: false, isSuccess: true });
    case AUTH_INIT_APP:
      return change({
        token: action.authToken || null,
        userId: action.userId || null,
        cartId: action.cartId || null,
      });
    case CART_CHANGED:
      return change({ cartId: action.cart.id ?? null });
    case CLEAR_STORE_STATE:
      return initial;
    default:
      return state;
  }
}
