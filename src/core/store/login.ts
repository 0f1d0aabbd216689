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
    /** Stored in the device's credential store, never together with the rest of the state. */
    token: string | null;
    userId: number | string | null;
    /** The ID of the most recent cart from the server. */
    cartId: string | null;
  };
}

const initialState: LoginState = {
  auth: { isSuccess: false, isLoading: false, token: null, userId: null, cartId: null },
};

export function login(state: LoginState = initialState, action: Action): LoginState {
  const updateAuth = (auth: Partial<LoginState['auth']>) => ({ auth: { ...state.auth, ...auth } });
  switch (action.type) {
    case LOGIN_LOADING:
      return updateAuth({ isLoading: true });
    case LOGIN_CANCEL:
    case LOGIN_ERROR:
      return updateAuth({ isLoading: false, isSuccess: false });
    case LOGIN_AUTH_TOKEN_CHANGED:
      return updateAuth({
        token: action.authToken,
        userId: action.userId,
        isLoading: false,
        isSuccess: true,
      });
    case AUTH_INIT_APP:
      return updateAuth({
        token: action.authToken || null,
        userId: action.userId || null,
        cartId: action.cartId || null,
      });
    case CART_CHANGED:
      return updateAuth({ cartId: action.cart.id ?? null });
    case CLEAR_STORE_STATE:
      return initialState;
    default:
      return state;
  }
}
