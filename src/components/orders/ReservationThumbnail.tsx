import { CardThumbnail } from '@/components/content/widgets/widget-parts';
import { ImageBase64 } from '@/components/media/image-base64';
import type { Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';

type Option = 'enableThumbnail' | 'useIconAsThumbnail';

/** The icon or the banner of a reservation's store, or nothing, as `options` or else the theme say. */
export function ReservationThumbnail({
  store,
  options,
}: {
  store?: Store;
  options?: Partial<Record<Option, unknown>>;
}) {
  const isOn = (name: Option) =>
    options?.[name] ?? SystemSettingService.getThemeConfig(`screens.reservations.item.${name}`, false);
  if (!isOn('enableThumbnail')) return null;
  if (isOn('useIconAsThumbnail') && store?.iconDataUri)
    return <ImageBase64 uri={store.iconDataUri} width={64} height={64} />;
  return <CardThumbnail uri={store?.bannerImages?.[0]?.versions?.mobileLarge} />;
}
