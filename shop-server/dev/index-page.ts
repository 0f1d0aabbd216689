import { toQR } from 'toqr';
import { promos, redeemCodes } from '../seed/coupons';
import { samplePassword } from '../seed/customers';
import type { Shop } from '../state/shop';
import { nameOf } from '../views/customers';
import type { Routes } from '../wire/edge';
import { phoneData } from '../wire/phone';
import type { ShopRequest } from '../wire/shop-request';
import { escapeHtml } from '../wire/text';
import { button, page, table } from './page';

const tools = [
  ['/dev/messages', 'Messages: codes and links that the shop has sent'],
  ['/dev/staff', 'Staff: orders on their way, tables and service calls'],
  ['/dev/switches', 'Switches: maintenance, version check, slow and failing requests'],
  ['/dev/web/links', 'A web page full of links'],
];

/** Texts to type or scan, with what they open. */
function codesToTry({ index, couponTokens, tables }: Shop): [text: string, opens: string][] {
  const gift = couponTokens.find(({ transferState }) => transferState === 'transfer_in_progress');
  const link = (path: string) => `{{origin}}${path}`;
  return [
    ['2000000000015', 'A product by its barcode'],
    ['2000000000046', 'An unknown barcode'],
    [link('/i/LV-0001'), 'A single item'],
    [link('/sl/kiosk-demo'), 'A shopping list of three things'],
    [link('/sl/kiosk-empty'), 'An empty shopping list'],
    [link('/plp/?product_group_code_eq=new-in'), 'A product list'],
    ...tables.map(({ code, rule }): [string, string] => [
      link(`/ot/v/?t=tbl&u=${code}`),
      `Table ${code}: ${rule}`,
    ]),
    [link('/ot/v/?t=stc&u=K01-05'), 'A table, for the application’s own scanner only'],
    [link('/order_method/takeAway'), 'The order method sheet'],
    [link(`/en-HK/product/lamp/${index.productByCode.get('LAMP-01')?.id}`), 'A product of the web shop'],
    [link('/en-HK/brands'), 'The brands of the web shop'],
    [link('/or/OR-READY'), 'An order whose points can be claimed'],
    [link('/or/OR-OTHER'), 'An order that belongs to another member'],
    [link('/or/OR-EARLY'), 'An order that is not ready to be claimed'],
    [link('/or/OR-IMPORT'), 'An order that has not been imported yet'],
    ...(gift
      ? [
          [
            link(
              `/user/coupons/tokens/${gift.token}?transfer=${gift.transferToken}&couponId=${gift.couponId}`,
            ),
            'A gift, for anybody but Every Member',
          ] as [string, string],
        ]
      : []),
  ];
}

/** Only the scanner reads these; a browser would open the home page. */
const scannerPath = /^\/(i|sl|plp)\//;

function textToTry(text: string, origin: string) {
  const code = `<code>${escapeHtml(text)}</code>`;
  const isLink = text.startsWith(origin) && !scannerPath.test(text.slice(origin.length));
  return isLink ? `<a href="${escapeHtml(text)}">${code}</a>` : code;
}

function qrCode(text: string) {
  const modules = toQR(text);
  const size = Math.sqrt(modules.length);
  const dark = [...modules]
    .map((on, at) => (on ? `M${at % size} ${Math.floor(at / size)}h1v1h-1z` : ''))
    .join('');
  return `<svg width="116" height="116" viewBox="-3 -3 ${size + 6} ${size + 6}" role="img" aria-label="QR code"><path fill="#fff" d="M-3-3h${size + 6}v${size + 6}h-${size + 6}z"/><path d="${dark}"/></svg>`;
}

function indexPage({ shop, origin }: ShopRequest) {
  const codes = codesToTry(shop).map(([text, opens]) => [text.replace('{{origin}}', origin), opens] as const);
  const customers = shop.users.map((customer) => [
    escapeHtml(nameOf(customer) || customer.alias),
    `<code>${escapeHtml(customer.email)}</code>`,
    `<code>${phoneData(customer.phone).formatted}</code>`,
    customer.rank,
  ]);
  return page(
    'Shop server',
    `<ul>${tools.map(([address, label]) => `<li><a href="${address}">${label}</a></li>`).join('')}</ul>
    <p>${button('/dev/reset', 'Start again with fresh sample data')} ${button('/dev/sign_out', 'End all sign-ins')}</p>
    <h2>Customers</h2><p>Everybody’s password is <code>${samplePassword}</code>. Free for registration: <code>nobody@example.com</code>, <code>+852 0000 0009</code>.</p>
    ${table(['Name', 'E-mail', 'Phone', 'Rank'], customers)}
    <h2>Codes</h2><p>Promo codes: ${promos.map(({ code }) => `<code>${code}</code>`).join(' ')}<br>
    Redeem codes: ${Object.keys(redeemCodes)
      .map((code) => `<code>${code}</code>`)
      .join(' ')}</p>
    <h2>To scan or open</h2>
    ${table(
      ['Opens', 'Text', 'To scan'],
      codes.map(([text, opens]) => [opens, textToTry(text, origin), qrCode(text)]),
    )}`,
    { tools: tools.map(([address]) => address), codes: codes.map(([text, opens]) => ({ text, opens })) },
  );
}

export const indexRoutes: Routes = { 'GET /dev': indexPage };
