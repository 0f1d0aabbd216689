/*
 * Builds the HTML of the development pages from plain strings. Callers assemble a body, often with
 * renderTable and renderButton, and createPage wraps it in a document with the shared styles.
 * Titles, table headings, button labels, form actions and hidden fields are escaped here. The page
 * body, the table cells, the locale and the class name are inserted unchanged, so callers must
 * escape outside text in them first.
 */
import { Page } from '../wire/routing';
import { escapeHtml } from '../wire/text';

/**
 * The inline and big classes belong to renderButton: a form with the default class sits beside its
 * neighbours, and with another class name its button becomes big and fills the width.
 */
const pageCss = `
body { font: 16px/1.5 system-ui, sans-serif; margin: 0 auto; max-width: 60rem; padding: 1rem; color: #282828 }
a { color: #9a3b26 } h1 { font-size: 1.5rem } h2 { font-size: 1.15rem; margin-top: 2rem }
table { border-collapse: collapse; width: 100% } td, th { text-align: left; padding: .4rem .6rem; border-bottom: 1px solid #ddd; vertical-align: top }
button, input, select, textarea { font: inherit; padding: .4rem .7rem; border: 1px solid #8e8e8e; border-radius: 6px; background: #fff; color: inherit }
button { background: #9a3b26; border-color: #9a3b26; color: #fff; cursor: pointer }
textarea { width: 100%; box-sizing: border-box; min-height: 8rem; font-family: ui-monospace, monospace; font-size: .85rem }
form.inline { display: inline-block; margin: .2rem 0 } code { background: #f3f3f3; padding: .1rem .3rem; border-radius: 4px }
label { display: block; margin: .6rem 0 } .big { display: block; width: 100%; margin: .6rem 0; padding: .9rem }`;

/** Creates an HTML page. Clients that request JSON get `record` instead. */
export const createPage = (title: string, body: string, record: object = {}, locale = 'en') =>
  new Page(
    `<!doctype html><html lang="${locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${escapeHtml(title)}</title><style>${pageCss}</style></head><body><h1>${escapeHtml(title)}</h1>${body}</body></html>`,
    record,
  );

/**
 * Cells may hold markup such as a button or a link, so only the headings are escaped. Cells are
 * matched to headings by position, and an empty rows array still gives the heading row.
 */
export const renderTable = (headings: string[], rows: string[][]) =>
  `<table><tr>${headings.map((heading) => `<th>${escapeHtml(heading)}</th>`).join('')}</tr>${rows
    .map((cells) => `<tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr>`)
    .join('')}</table>`;

/** Renders a form that consists of a single button. */
export const renderButton = (
  action: string,
  label: string,
  fields: Record<string, string> = {},
  className = 'inline',
) =>
  `<form method="post" action="${escapeHtml(action)}" class="${className}">${Object.entries(fields)
    .map(([name, value]) => `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(value)}">`)
    .join('')}<button${className === 'inline' ? '' : ' class="big"'}>${escapeHtml(label)}</button></form>`;
