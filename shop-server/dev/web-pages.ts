import { departments } from '../seed/taxonomy';
import { Page, type Routes } from '../wire/routing';
import type { ShopRequest } from '../wire/shop-request';
import { defineText, escapeHtml, type Text } from '../wire/text';
import { createPage } from './page';

/**
 * Script that connects a web page to the app. In a phone's web view, the page posts messages to its own
 * window. In a browser, the page is in a frame and posts messages to the parent window.
 */
const bridgeScript = `
const post = (type, payload) => {
  const text = JSON.stringify({ type, payload });
  if (window.parent === window) window.postMessage(text); else window.parent.postMessage(text, '*');
};
document.addEventListener('click', ({ target }) => {
  const { department, reload, url } = target.dataset ?? {};
  if (department) post('select_department', { departmentCode: department });
  if (reload) post('app_reload');
  if (url) post('navigate', { url });
});
document.addEventListener('webview:message', ({ detail }) => {
  const bytes = Uint8Array.from(atob(detail), (letter) => letter.charCodeAt(0));
  const { eventName } = JSON.parse(new TextDecoder().decode(bytes));
  if (eventName === 'onLoad') document.getElementById('state').textContent = 'The application has answered.';
});`;

const createTranslator = (req: ShopRequest) => (text: Text) => escapeHtml(req.translate(text));

function renderShopMenu(req: ShopRequest) {
  const translateText = createTranslator(req);
  const selectedDepartment = req.getParam('department');
  const rows = departments.map(({ code, name, categories }) => {
    const listUrl = `{{origin}}/${req.locale}/products?department_code_eq=${code}`;
    return `<h2>${translateText(name)}${code === selectedDepartment ? ' ✓' : ''}</h2><p>
      <button data-department="${code}">${translateText(defineText('Choose', '選擇'))}</button>
      <button data-url="${listUrl}">${translateText(defineText('Show everything', '查看全部'))}</button></p>
      <ul>${categories.map((category) => `<li>${translateText(category.name)}</li>`).join('')}</ul>`;
  });
  return createPage(
    req.translate(defineText('Shop menu', '商店目錄')),
    `<p id="state">Waiting for the application.</p>${rows.join('')}<script>${bridgeScript}</script>`,
    { departments: departments.map(({ code }) => code) },
  );
}

const getSampleLinks = (req: ShopRequest) => {
  const lampId = req.shop.index.productByCode.get('LAMP-01')?.id;
  return [
    [`{{origin}}/en-HK/product/lamp/${lampId}`, 'A product of the web shop'],
    ['{{origin}}/en-HK/about-us', 'A page without a screen'],
    ['https://example.com/', 'Another host'],
    ['tel:+85201000000', 'A telephone number'],
    ['mailto:hello@example.com', 'An e-mail address'],
    ['sms:+85201000000', 'A text message'],
  ] as const;
};

function renderBookingPage(req: ShopRequest) {
  const translateText = createTranslator(req);
  const store = req.shop.stores.find(({ id }) => id === req.getId());
  const language = req.getParam('language') ?? req.locale;
  return createPage(
    req.translate(defineText('Book a table', '訂座')),
    `${store ? `<h2>${translateText(store.name)}</h2>` : ''}<p>${translateText(defineText('Tonight at seven, a table by the window.', '今晚七時，窗邊座位。'))}</p>
      <p>language: <b id="language">${escapeHtml(language)}</b></p>`,
    { language },
  );
}

/** A page that fills its frame, like the embedded players of video sites. */
const videoPage = `<!doctype html><html><head><meta charset="utf-8"><title>video</title>
<style>body { margin: 0 } svg { display: block; width: 100vw; height: 100vh; background: #3a1d15 }</style></head><body>
<svg viewBox="0 0 320 180" role="img" aria-label="video"><circle cx="160" cy="90" r="34" fill="#9a3b26">
<animate attributeName="r" values="30;36;30" dur="2s" repeatCount="indefinite"/></circle><path d="M150 72v36l30-18Z" fill="#fff"/></svg></body></html>`;

export const webPageRoutes: Routes = {
  'GET /dev/web/shop-menu': renderShopMenu,
  'GET /dev/web/links': (req) =>
    createPage(
      'Links to try',
      `<ul>${getSampleLinks(req)
        .map(([url, label]) => `<li><a href="${url}">${label}</a></li>`)
        .join('')}</ul>`,
      { links: getSampleLinks(req).map(([url]) => url) },
    ),
  'GET /dev/web/booking': renderBookingPage,
  'GET /dev/web/booking/:id': renderBookingPage,
  'GET /dev/web/booking/:id/:locale': renderBookingPage,
  'GET /dev/web/maintenance': (req) =>
    createPage(
      req.translate(defineText('We are tidying up the shop', '商店正在整理中')),
      `<p>${req.translate(defineText('We are back in a few minutes.', '我們將於數分鐘後回來。'))}</p>
<button data-reload="true">${req.translate(defineText('Try again', '再試一次'))}</button><script>${bridgeScript}</script>`,
    ),
  'GET /dev/web/video': () => new Page(videoPage),
};
