import {
  type Action,
  APP_LOADING_READY,
  RESET_APP_LOADING_INITIAL_ROUTE,
  SET_APP_LOADING_INITIAL_ROUTE,
  SET_CURRENT_ROUTE,
} from '../action-types';
import type { Json } from '../records';

/**
 * The screen to open once the app is ready: the path of a link that arrived during launch, or a route name.
 */
export interface InitialRoute {
  path?: string;
  routeName?: string;
  params?: Record<string, Json> | null;
}

/** The focused route in the innermost navigator. */
export interface CurrentRoute {
  routeName: string;
  key?: string;
  params?: Record<string, Json>;
}

export interface AppState {
  ready: boolean;
  initialRoute: InitialRoute | null;
  currentRoute: CurrentRoute | null;
}

const initialState: AppState = { ready: false, initialRoute: null, currentRoute: null };

export function app(state: AppState = initialState, action: Action): AppState {
  switch (action.type) {
    case APP_LOADING_READY:
      return { ...state, ready: true };
    case SET_APP_LOADING_INITIAL_ROUTE:
      return { ...state, initialRoute: action.initialRoute };
    case RESET_APP_LOADING_INITIAL_ROUTE:
      return { ...state, initialRoute: null };
    case SET_CURRENT_ROUTE:
      return { ...state, currentRoute: action.currentRoute };
    default:
      return state;
  }
}
