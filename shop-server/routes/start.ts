/*
 * Answers two requests of the app: whether the shop is under maintenance, and whether a newer
 * version exists. Both handlers read a switch of the shop on each request and derive the fields of
 * the answer from it; they keep no state of their own.
 */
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
    // `off` is the one value that reports no maintenance. `html` fills `maintenanceHtml` and
    // leaves the page URL empty, `page` does the reverse, and another value reports maintenance
    // with both fields empty.
    const maintenanceMode = switches.maintenance;
    return new UnwrappedResponse(
      new RawValue({
        maintenance: maintenanceMode !== 'off',
        maintenanceHtml:
          maintenanceMode === 'html'
            ? buildText((translate) =>
                [
                  `<h1>${translate(maintenanceTitle)}</h1>`,
                  `<p>${translate(maintenanceText)}</p>`,
                  `<button onclick="app_reload">${translate(retryLabel)}</button>`,
                ].join(''),
              )
            : '',
        maintenancePageUrl: maintenanceMode === 'page' ? '{{origin}}/dev/web/maintenance' : '',
        maintenanceThemeConfig: {
          COLOR_BUTTON_BG: '#9a3b26',
          COLOR_BUTTON_BORDER: '#9a3b26',
          COLOR_BUTTON_TEXT: '#ffffff',
        },
      }),
    );
  },
  'GET /api/helper/check_mobile_version': ({ shop: { switches } }) => {
    const versionStatus = switches.version;
    // Only `newer` and `forced` give a link, which then fills both `links` and `appLink`. With
    // `maintenance`, the list and the link are empty.
    const updateUrl =
      versionStatus === 'newer' || versionStatus === 'forced' ? '{{origin}}/dev/web/links' : '';
    return new UnwrappedResponse({
      // Omit the field if there is no new version. The app treats a missing field as false.
      hasNewVersion: versionStatus !== 'current' || undefined,
      forceUpgrade: versionStatus === 'forced',
      underMaintenance: versionStatus === 'maintenance',
      description:
        versionStatus === 'current' ? '' : versionStatus === 'maintenance' ? maintenanceText : newVersionText,
      links: updateUrl ? [{ link: updateUrl }] : [],
      appLink: updateUrl,
    });
  },
};
