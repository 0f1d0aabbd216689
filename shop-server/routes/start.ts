import { type Routes, UnwrappedResponse } from '../wire/routing';
import { buildText, defineText, RawValue } from '../wire/text';

const maintenanceTitle = defineText('We are tidying up the shop', '商店正在整理中');
const maintenanceText = defineText('We are back in a few minutes.', '我們將於數分鐘後回來。');
const retryLabel = defineText('Try again', '再試一次');

const newVersionText = defineText(
  'A new version of Lanvoy is here, with faster search.',
  'Lanvoy 已推出新版本，搜尋更快捷。',
);

export const startRoutes: Routes = {
  'GET /maintenance.json': ({ shop: { switches } }) => {
    const mode = switches.maintenance;
    return new UnwrappedResponse(
      new RawValue({
        maintenance: mode !== 'off',
        maintenanceHtml:
          mode === 'html'
            ? buildText((translate) =>
                [
                  `<h1>${translate(maintenanceTitle)}</h1>`,
                  `<p>${translate(maintenanceText)}</p>`,
                  `<button onclick="app_reload">${translate(retryLabel)}</button>`,
                ].join(''),
              )
            : '',
        maintenancePageUrl: mode === 'page' ? '{{origin}}/dev/web/maintenance' : '',
        maintenanceThemeConfig: {
          COLOR_BUTTON_BG: '#9a3b26',
          COLOR_BUTTON_BORDER: '#9a3b26',
          COLOR_BUTTON_TEXT: '#ffffff',
        },
      }),
    );
  },
  'GET /api/helper/check_mobile_version': ({ shop: { switches } }) => {
    const mode = switches.version;
    const link = mode === 'newer' || mode === 'forced' ? '{{origin}}/dev/web/links' : '';
    return new UnwrappedResponse({
      // Omit the field if there is no new version. The app treats a missing field as false.
      hasNewVersion: mode !== 'current' || undefined,
      forceUpgrade: mode === 'forced',
      underMaintenance: mode === 'maintenance',
      description: mode === 'current' ? '' : mode === 'maintenance' ? maintenanceText : newVersionText,
      links: link ? [{ link }] : [],
      appLink: link,
    });
  },
};
