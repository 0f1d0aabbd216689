import type { NdefRecord } from '@/platform/nfc/types';
import { NavigatorService } from '@/services/linking/navigator-service';

/** The URL prefixes that the first byte of an NDEF URI record selects. */
const URI_PREFIXES = [
  '',
  'http://www.',
  'https://www.',
  'http://',
  'https://',
  'tel:',
  'mailto:',
  'ftp://anonymous:anonymous@',
  'ftp://ftp.',
  'ftps://',
  'sftp://',
  'smb://',
  'nfs://',
  'ftp://',
  'dav://',
  'news:',
  'telnet://',
  'imap:',
  'rtsp://',
  'urn:',
  'pop:',
  'sip:',
  'sips:',
  'tftp:',
  'btspp://',
  'btl2cap://',
  'btgoep://',
  'tcpobex://',
  'irdaobex://',
  'file://',
  'urn:epc:id:',
  'urn:epc:tag:',
  'urn:epc:pat:',
  'urn:epc:raw:',
  'urn:epc:',
  'urn:nfc:',
];

/** In a text record the low bits of the first byte give the length of the language code that follows. */
const LANGUAGE_LENGTH = 0x3f;

// Native readers deliver signed bytes, which Uint8Array makes unsigned.
const utf8 = (bytes: number[]) => new TextDecoder().decode(Uint8Array.from(bytes)).trim();

/** The link in a tag's first record; empty when there is none. */
export function convertTagToString([record]: NdefRecord[]): string {
  const [first = 0, ...rest] = record?.payload ?? [];
  if (record?.type === 'T') return utf8(rest.slice(first & LANGUAGE_LENGTH));
  const text = utf8(rest);
  return text && (URI_PREFIXES[first] ?? '') + text;
}

const TABLE_ROUTES = ['OpenTableModal', 'RequireInAppScannerModal'];

/** Strips the host of a table link, so that it opens the table on any host, as the printed QR code does. */
export function linkToOpen(link: string) {
  const path = link.replace(/^https?:\/\/[^/?#]*\//i, '');
  const route = NavigatorService.getRoute(path);
  return route && TABLE_ROUTES.includes(route.routeName) ? path : link;
}
