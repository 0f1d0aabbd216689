import { createThemeConfigReader, SystemSettingService } from '@/core/settings';

/** What the theme shows in the rows of the picker, or of the list that is browsed. */
export function rowLayout(selectable: boolean) {
  const config = createThemeConfigReader(
    `screens.storeLocator.${selectable ? 'selectableListItem' : 'listItem'}`,
  );
  const ratio = selectable ? 'ratioThumbnail' : 'ratioStoreLocatorThumbnail';
  return {
    selectable,
    isVertical: !selectable && config<string>('display', 'vertical') === 'vertical',
    enableRadioButton: selectable && config('enableRadioButton', true),
    enableThumbnail: config('enableThumbnail', true),
    enableIcon: config('enableIcon', true),
    showOpeningHours: config('showOpeningHours', false),
    thumbnailRatio: SystemSettingService.getThemeConfig(ratio, '1:1'),
  };
}

export type RowLayout = ReturnType<typeof rowLayout>;
