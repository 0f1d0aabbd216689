import {
  type Action,
  SET_API_ENDPOINT,
  SET_SHOW_DISCOVER_USER_GUIDE,
  SET_SHOW_MEMBER_QR_CODE_ON_APP_LAUNCH,
} from '../action-types';

export interface ConfigState {
  /**
   * The API URL that was entered on the settings screen. If it is empty, the app uses the URL from the build
   * settings.
   */
  apiEndpoint: string | null;
  showDiscoverUserGuide: boolean;
  /** Null until the app sets it on its first launch. */
  showMemberQrCodeOnAppLaunch: boolean | null;
}

const initialState: ConfigState = {
  apiEndpoint: null,
  showDiscoverUserGuide: true,
  showMemberQrCodeOnAppLaunch: null,
};

export function config(state: ConfigState = initialState, action: Action): ConfigState {
  switch (action.type) {
    case SET_API_ENDPOINT:
      return { ...state, apiEndpoint: action.apiEndpoint };
    case SET_SHOW_DISCOVER_USER_GUIDE:
      return { ...state, showDiscoverUserGuide: action.payload };
    case SET_SHOW_MEMBER_QR_CODE_ON_APP_LAUNCH:
      return { ...state, showMemberQrCodeOnAppLaunch: action.payload };
    default:
      return state;
  }
}
