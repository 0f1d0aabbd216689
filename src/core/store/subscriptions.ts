import { useAppSelector } from '.';

/**
 * Re-renders the component when the settings change, because `SystemSettingService` is not reactive. Only
 * memoised components without styles need this, because screens and components that read the theme re-render
 * anyway.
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
