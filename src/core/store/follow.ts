import { useAppSelector } from '.';

/** Renders the component again when the settings change, since `SystemSettingService` is not reactive. */
export function useFollowSettings() {
  useAppSelector(({ systemSetting }) => systemSetting.updatedAt);
}

/** Renders the component again when the order method changes, for code that reads it through its service. */
export function useFollowOrderMethod() {
  useAppSelector(({ orderMethod }) => orderMethod.orderMethod);
}
