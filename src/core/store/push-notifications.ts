import { type Action, CLEAR_STORE_STATE, UPDATE_PUSH_NOTIFICATION_COUNT } from '../action-types';

export interface PushNotificationsState {
  notifications: { count: number; token: string | null };
}

const initialState: PushNotificationsState = { notifications: { count: 0, token: null } };

export function pushNotifications(
  state: PushNotificationsState = initialState,
  action: Action,
): PushNotificationsState {
  switch (action.type) {
    case UPDATE_PUSH_NOTIFICATION_COUNT:
      return { notifications: { ...state.notifications, count: action.count } };
    case CLEAR_STORE_STATE:
      return { notifications: { ...state.notifications, count: 0 } };
    default:
      return state;
  }
}
