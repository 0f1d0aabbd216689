import { PressableView } from '@/components/buttons/pressable-view';
import { HTMLView, type HTMLViewProps } from '@/components/media/html-view';
import { isEmpty } from '@/core/json';
import type { StoreOrWarehouse } from '@/core/records';
import { formatAddress } from '@/helpers/address';
import { escapeHtml, getStoreInfoFromDescription } from '@/helpers/html';
import { links } from '@/platform/links';

export interface StoreAddressProps {
  store?: Partial<StoreOrWarehouse> | null;
  /** Styles by HTML tag. They replace a tag's default styles instead of being merged with them. */
  tagsStylesOverride?: HTMLViewProps['tagsStylesOverride'];
  /** Whether pressing the address opens the maps app. */
  linkToMap?: boolean;
}

const DEFAULT_TAG_STYLES = { p: { marginBottom: 5 }, a: { fontWeight: 'bold' } } as const;

/** Returns the address as HTML paragraphs for display and as plain text for a map search. */
function formatStoreAddress({ description, address }: Partial<StoreOrWarehouse>) {
  const addressSections = getStoreInfoFromDescription('address', description)
    .map(({ content }) => content)
    .filter(Boolean);
  if (!addressSections.length) {
    const addressText = formatAddress(
      [...(address?.formattedAddressLines ?? []), address?.country ?? ''],
      ', ',
    );
    return { html: `<p>${escapeHtml(addressText)}</p>`, text: addressText };
  }
  return {
    html: addressSections
      .map((section) => `<p>${section.replace(/<br\s*\/*>\r?\n/g, '</p><p>')}</p>`)
      .join(''),
    text: formatAddress(addressSections.join('\n'), ', '),
  };
}

/** Shows the address from the store's description, or its address lines if the description has none. */
export function StoreAddress({ store, tagsStylesOverride, linkToMap = false }: StoreAddressProps) {
  if (!store || isEmpty(store)) return null;
  const { html, text } = formatStoreAddress(store);
  const addressElement = (
    <HTMLView html={html} tagsStylesOverride={{ ...DEFAULT_TAG_STYLES, ...tagsStylesOverride }} />
  );
  const mapLocation = {
    name: store.name ?? '',
    address: text,
    lat: String(store.lat ?? ''),
    long: String(store.long ?? ''),
  };
  if (!linkToMap || !(text || (mapLocation.lat && mapLocation.long))) return addressElement;
  return (
    <PressableView role="link" activeOpacity={0.5} onPress={() => links.openMap(mapLocation)}>
      {addressElement}
    </PressableView>
  );
}
