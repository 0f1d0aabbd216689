import { useAppSelector } from '.';

/**
 * Renders the component again when the settings change, since `SystemSettingService` is not reactive. Screens and
 * readers of the theme do so by themselves: only a memoised component without styles needs this.
 */
export function useSubscribeToSettings() {
  useAppSelector(({ systemSetting }) => systemSetting.updatedAt);
}

/** Renders the component again when the order method changes, for code that reads it through its service. */
export function useSubscribeToOrderMethod() {
  useAppSelector(({ orderMethod }) => orderMethod.orderMethod);
}
