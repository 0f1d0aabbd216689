/*
 * Renders the start page of the development tools: links to the other tools, the sample customers,
 * the promo and redeem codes, and a table of texts to scan or open. `renderIndexPage` takes the
 * sample texts from the current shop state, fills in the origin of the request, and passes each
 * text on to be shown as code and as a QR code. `createPage` receives the finished HTML along with
 * a plain object that holds the same tool paths and codes as data.
 */
import { toQR } from 'toqr';
import { getFullName } from '../json/customers';
import { promoCodes, redeemCodes } from '../seed/coupons';
import { samplePassword } from '../seed/customers';
import type { Shop } from '../state/shop';
import { toPhoneData } from '../wire/phone';
import type { Routes } from '../wire/routing';
import type { ShopRequest } from '../wire/shop-request';
import { escapeHtml } from '../wire/text';
import { createPage, renderButton, renderTable } from './page';

const devPages = [
  ['/dev/messages', 'Messages: verification codes and links that the shop has sent'],
  ['/dev/staff', 'Staff: orders in progress, tables and service calls'],
  ['/dev/switches', 'Switches: maintenance, version check, slow and failing requests'],
  ['/dev/web/links', 'Web page with links to try'],
];

/** Returns sample strings to enter or scan, each with a description of what it opens. */
function getSampleCodes({ index, couponTokens, tables }: Shop): [text: string, opens: string][] {
  // Read from the live shop state, so the row for the gifted coupon disappears when no transfer is
  // in progress.
  const giftedToken = couponTokens.find(({ transferState }) => transferState === 'transfer_in_progress');
  // Leaves a placeholder because this function gets the shop but not the request;
  // `renderIndexPage` replaces it with the real origin.
  const toUrl = (path: string) => `{{origin}}${path}`;
  return [
    ['2000000000015', 'A product by its barcode'],
    ['2000000000046', 'An unknown barcode'],
    [toUrl('/i/LV-0001'), 'A single item'],
    [toUrl('/sl/kiosk-demo'), 'A shopping list with three products'],
    [toUrl('/sl/kiosk-empty'), 'An empty shopping list'],
    [toUrl('/plp/?product_group_code_eq=new-in'), 'A product list'],
    ...tables.map(({ code, access }): [string, string] => [
      toUrl(`/ot/v/?t=tbl&u=${code}`),
      `Table ${code}: ${access}`,
    ]),
    [toUrl('/ot/v/?t=stc&u=K01-05'), 'A table that only the app’s own scanner can open'],
    [toUrl('/order_method/takeAway'), 'The order method sheet'],
    [toUrl(`/en-HK/product/lamp/${index.productByCode.get('LAMP-01')?.id}`), 'A product of the web shop'],
    [toUrl('/en-HK/brands'), 'The brands of the web shop'],
    [toUrl('/or/OR-READY'), 'An order whose points can be claimed'],
    [toUrl('/or/OR-OTHER'), 'An order that belongs to another member'],
    [toUrl('/or/OR-EARLY'), 'An order that is not ready to be claimed'],
    [toUrl('/or/OR-IMPORT'), 'An order that has not been imported yet'],
    ...(giftedToken
      ? [
          [
            toUrl(
              `/user/coupons/tokens/${giftedToken.token}?transfer=${giftedToken.transferToken}&couponId=${giftedToken.couponId}`,
            ),
            'A gifted coupon for any customer except Every Member',
          ] as [string, string],
        ]
      : []),
  ];
}

/**
 * Matches paths that only the app's scanner supports. They aren't rendered as links, because a browser would
 * open the home page instead.
 */
const scannerPathPattern = /^\/(i|sl|plp)\//;

function renderCode(text: string, origin: string) {
  const code = `<code>${escapeHtml(text)}</code>`;
  // The origin is cut off first because the pattern is anchored to the start of the path.
  // `/or/OR-READY` becomes a link, `/sl/kiosk-demo` stays plain code, and so does a barcode, which
  // doesn't start with the origin.
  const isLink = text.startsWith(origin) && !scannerPathPattern.test(text.slice(origin.length));
  return isLink ? `<a href="${escapeHtml(text)}">${code}</a>` : code;
}

function renderQrCode(text: string) {
  const modules = toQR(text);
  // The modules come as one flat list, row by row, so the side of the square is the root of its
  // length.
  const modulesPerSide = Math.sqrt(modules.length);
  // Draws a 1 × 1 square for every dark module and nothing for a light one. With 21 modules per
  // side, index 45 lands in column 3 (45 % 21) of row 2, which gives `M3 2h1v1h-1z`.
  const darkModulesPath = [...modules]
    .map((isDark, index) =>
      isDark ? `M${index % modulesPerSide} ${Math.floor(index / modulesPerSide)}h1v1h-1z` : '',
    )
    .join('');
  // The view box adds 3 modules of margin on every side, so 21 modules give a width of 27. The
  // white background is drawn first and covers the margin too, which keeps the code readable on a
  // dark page.
  return `<svg width="116" height="116" viewBox="-3 -3 ${modulesPerSide + 6} ${modulesPerSide + 6}" role="img" aria-label="QR code"><path fill="#fff" d="M-3-3h${modulesPerSide + 6}v${modulesPerSide + 6}h-${modulesPerSide + 6}z"/><path d="${darkModulesPath}"/></svg>`;
}

function renderIndexPage({ shop, origin }: ShopRequest) {
  // Replacing the first occurrence is enough, because a text has the placeholder once, at its
  // start, or not at all.
  const codes = getSampleCodes(shop).map(
    ([text, opens]) => [text.replace('{{origin}}', origin), opens] as const,
  );
  // Customers without a full name are listed by their alias.
  const customers = shop.users.map((customer) => [
    escapeHtml(getFullName(customer) || customer.alias),
    `<code>${escapeHtml(customer.email)}</code>`,
    `<code>${toPhoneData(customer.phone).formatted}</code>`,
    customer.rank,
  ]);
  // The QR code is made from the raw text, whereas `renderCode` escapes it: an `&` in a URL must
  // be written as an entity in HTML but scanned as it is.
  return createPage(
    'Shop server',
    `<ul>${devPages.map(([path, label]) => `<li><a href="${path}">${label}</a></li>`).join('')}</ul>
    <p>${renderButton('/dev/reset', 'Reset the sample data')} ${renderButton('/dev/sign_out', 'Sign out all customers')}</p>
    <h2>Customers</h2><p>The password of all customers is <code>${samplePassword}</code>. To register a new customer, use for example <code>nobody@example.com</code> and <code>+852 0000 0009</code>.</p>
    ${renderTable(['Name', 'E-mail', 'Phone', 'Rank'], customers)}
    <h2>Codes</h2><p>Promo codes: ${promoCodes.map(({ code }) => `<code>${code}</code>`).join(' ')}<br>
    Redeem codes: ${Object.keys(redeemCodes)
      .map((code) => `<code>${code}</code>`)
      .join(' ')}</p>
    <h2>To scan or open</h2>
    ${renderTable(
      ['Opens', 'Text', 'To scan'],
      codes.map(([text, opens]) => [opens, renderCode(text, origin), renderQrCode(text)]),
    )}`,
    { tools: devPages.map(([path]) => path), codes: codes.map(([text, opens]) => ({ text, opens })) },
  );
}

export const indexRoutes: Routes = { 'GET /dev': renderIndexPage };
