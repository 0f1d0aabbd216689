import { useAppSelector } from '.';

/**
 * Re-renders the component when the settings change, because `SystemSettingService` is not reactive. Only
 * memoised components that don't read the theme need this. Screens and components that read the theme
 * re-render anyway.
 */
export function useSubscribeToSettings() {
  useAppSelector(({ systemSetting }) => systemSetting.updatedAt);
}

/**
 * Re-renders the component when the order method changes. Components that read the order method through
 * `OrderMethodService` need this.
 */
export function useSubscribeToOrderMethod() {
  useAppSelector(({ orderMethod }) => orderMethod.orderMethod);
}
