import { CardThumbnail } from '@/components/content/widgets/widget-parts';
import { ImageBase64 } from '@/components/media/image-base64';
import type { Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';

type ThumbnailOption = 'enableThumbnail' | 'useIconAsThumbnail';

/**
 * Shows the icon or banner of a reservation's store, or nothing if thumbnails are disabled. Values in
 * `options` take precedence over the theme settings.
 */
export function ReservationThumbnail({
  store,
  options,
}: {
  store?: Store;
  options?: Partial<Record<ThumbnailOption, unknown>>;
}) {
  const isOptionEnabled = (name: ThumbnailOption) =>
    options?.[name] ?? SystemSettingService.getThemeConfig(`screens.reservations.item.${name}`, false);
  if (!isOptionEnabled('enableThumbnail')) return null;
  if (isOptionEnabled('useIconAsThumbnail') && store?.iconDataUri)
    return <ImageBase64 uri={store.iconDataUri} width={64} height={64} />;
  return <CardThumbnail uri={store?.bannerImages?.[0]?.versions?.mobileLarge} />;
}
