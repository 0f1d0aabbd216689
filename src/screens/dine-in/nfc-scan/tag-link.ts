import type { NdefRecord } from '@/platform/nfc/types';
import { NavigatorService } from '@/services/linking/navigator-service';

/** The URL prefixes of NDEF URI records. A record's first byte is the index of its prefix. */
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

/** The bits that contain the length of the language code in the first byte of an NDEF text record. */
const LANGUAGE_LENGTH_MASK = 0x3f;

// `Uint8Array` converts the signed bytes from native NFC readers to unsigned bytes.
const decodeUtf8 = (bytes: number[]) => new TextDecoder().decode(Uint8Array.from(bytes)).trim();

/** Returns the link in the tag's first record, or an empty string if there is none. */
export function convertTagToString([record]: NdefRecord[]): string {
  const [firstByte = 0, ...rest] = record?.payload ?? [];
  if (record?.type === 'T') return decodeUtf8(rest.slice(firstByte & LANGUAGE_LENGTH_MASK));
  const text = decodeUtf8(rest);
  return text && (URI_PREFIXES[firstByte] ?? '') + text;
}

const TABLE_ROUTES = ['OpenTableModal', 'RequireInAppScannerModal'];

/** Removes the host from table links, so that the app opens the table regardless of the host. */
export function removeTableLinkHost(link: string) {
  const path = link.replace(/^https?:\/\/[^/?#]*\//i, '');
  const route = NavigatorService.getRoute(path);
  return route && TABLE_ROUTES.includes(route.routeName) ? path : link;
}
