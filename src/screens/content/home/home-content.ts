import { SystemSettingService } from '@/core/settings';

/** The content group of the home page for the current order method and language, and its template. */
export function homeContent(): { code: string; template: string } {
  const { contentGroup, template } = SystemSettingService.getContentGroupCode(
    'screens.home',
    'mobile_home_page',
  );
  return { code: String(contentGroup), template };
}
