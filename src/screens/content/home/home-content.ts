import { SystemSettingService } from '@/core/settings';

/** Returns the home page's content group and template for the current order method and language. */
export function getHomeContent(): { code: string; template: string } {
  const { contentGroup, template } = SystemSettingService.getContentGroupCode(
    'screens.home',
    'mobile_home_page',
  );
  return { code: String(contentGroup), template };
}
