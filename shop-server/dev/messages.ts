/*
 * Shows the messages stored in the shop and serves the pages on which a customer confirms a phone
 * number or sets a new password. The handlers work directly on the shop state of the request: the
 * list page only reads it, while the confirmation and password routes look up a verification code
 * and then change a record. Each handler answers through createPage, so some also pass a record
 * for clients that want JSON.
 */
import { getPasswordErrors } from '../routes/sign-in';
import type { Message } from '../state/records';
import { changePassword } from '../state/sessions';
import { redeemVerificationCode } from '../state/verification-codes';
import { ErrorResponse } from '../wire/errors';
import type { Routes } from '../wire/routing';
import { ensureFound } from '../wire/shop-request';
import { escapeHtml } from '../wire/text';
import { createPage, renderTable } from './page';

/**
 * The en-GB locale gives a 24-hour time such as 14:05:09, in the time zone of the server process.
 */
const formatTime = (date: Date) => date.toLocaleTimeString('en-GB');

/**
 * renderTable inserts cells as raw HTML, which lets the link and code markup work. Recipient,
 * text, link and code must therefore be escaped here.
 */
const renderMessageTable = (messages: Message[]) =>
  messages.length
    ? renderTable(
        ['At', 'By', 'To', 'Text', 'Code'],
        messages.map(({ sentAt, kind, to, text, code, link }) => [
          formatTime(sentAt),
          kind,
          escapeHtml(to),
          escapeHtml(text) + (link ? `<br><a href="${escapeHtml(link)}">${escapeHtml(link)}</a>` : ''),
          code ? `<code>${escapeHtml(code)}</code>` : '',
        ]),
      )
    : '<p>None yet.</p>';

/**
 * The password form has no action, so the browser posts it back to the same path. Its hidden field
 * carries the token from the query string to the POST handler as body.token.
 */
export const messageRoutes: Routes = {
  'GET /dev/messages': ({ shop }) => {
    const tickets = shop.messages.filter(({ kind }) => kind === 'Support ticket');
    // Compares by object identity, so a message appears in exactly one of the two tables.
    const messages = shop.messages.filter((message) => !tickets.includes(message));
    return createPage(
      'Messages that the shop has sent',
      `${renderMessageTable(messages)}<h2>Support tickets</h2>${renderMessageTable(tickets)}`,
      { messages, tickets },
    );
  },
  'GET /whatsapp-token-callback': (req) => {
    const token = req.getParam('token');
    // The kind is checked too, so a code issued for another purpose does not confirm a phone
    // number, even if its text is equal.
    const verificationCode = ensureFound(
      req.shop.verificationCodes.find((item) => item.kind === 'whatsapp' && item.code === token),
    );
    verificationCode.confirmed = true;
    return createPage(
      'Thank you',
      '<p>Your phone number is confirmed. Please go back to the application.</p>',
      {
        confirmed: true,
      },
    );
  },
  'GET /dev/password': (req) =>
    createPage(
      'Choose a new password',
      `<form method="post"><input type="hidden" name="token" value="${escapeHtml(req.getParam('token') ?? '')}">
      <label>New password <input name="password" type="password" autocomplete="new-password"></label>
      <label>Once more <input name="passwordConfirmation" type="password" autocomplete="new-password"></label>
      <button>Save</button></form>`,
    ),
  'POST /dev/password': ({ shop, body }) => {
    // Takes only the first error, and an empty result means that the password is acceptable. This
    // check comes before the code is redeemed, so a customer whose password is refused can try
    // again with the same token.
    const [error] = Object.values(getPasswordErrors(body));
    if (error) throw new ErrorResponse(422, { message: error });
    const verificationCode = redeemVerificationCode(shop, ['password'], { code: body.token });
    // The subject is compared as a string, hence String(id). Without a verification code the
    // subject is undefined, which equals no converted ID, so no customer is found.
    const customer = ensureFound(shop.users.find(({ id }) => String(id) === verificationCode?.subject));
    changePassword(shop, customer, body.password);
    return createPage('Saved', '<p>Please sign in with your new password.</p>');
  },
};
