import { PressableView } from '@/components/buttons/pressable-view';
import { HTMLView, type HTMLViewProps } from '@/components/media/html-view';
import { isEmpty } from '@/core/json';
import type { StoreChoice } from '@/core/records';
import { formatAddress } from '@/helpers/address';
import { escapeHtml, getStoreInfoFromDescription } from '@/helpers/html';
import { links } from '@/platform/links';

export interface StoreAddressProps {
  store?: Partial<StoreChoice> | null;
  /** A tag's style replaces the component's own as a whole. */
  tagsStylesOverride?: HTMLViewProps['tagsStylesOverride'];
  /** A press on the address opens the device's maps application. */
  linkToMap?: boolean;
}

const TAGS = { p: { marginBottom: 5 }, a: { fontWeight: 'bold' } } as const;

/** The address as HTML paragraphs, and as plain text for a map search. */
function readAddress({ description, address }: Partial<StoreChoice>) {
  const sections = getStoreInfoFromDescription('address', description)
    .map(({ content }) => content)
    .filter(Boolean);
  if (!sections.length) {
    const text = formatAddress([...(address?.formattedAddressLines ?? []), address?.country ?? ''], ', ');
    return { html: `<p>${escapeHtml(text)}</p>`, text };
  }
  return {
    html: sections.map((section) => `<p>${section.replace(/<br\s*\/*>\r?\n/g, '</p><p>')}</p>`).join(''),
    text: formatAddress(sections.join('\n'), ', '),
  };
}

/** The postal address of a store, from its description or else from its address lines. */
export function StoreAddress({ store, tagsStylesOverride, linkToMap = false }: StoreAddressProps) {
  if (!store || isEmpty(store)) return null;
  const { html, text } = readAddress(store);
  const address = <HTMLView html={html} tagsStylesOverride={{ ...TAGS, ...tagsStylesOverride }} />;
  const place = {
    name: store.name ?? '',
    address: text,
    lat: String(store.lat ?? ''),
    long: String(store.long ?? ''),
  };
  if (!linkToMap || !(text || (place.lat && place.long))) return address;
  return (
    <PressableView role="link" activeOpacity={0.5} onPress={() => links.openMap(place)}>
      {address}
    </PressableView>
  );
}
