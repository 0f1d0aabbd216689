import { createThemeConfigReader, SystemSettingService } from '@/core/settings';

/**
 * Returns the theme's layout for the rows of the store picker (if `selectable` is true) or the store list.
 */
export function getRowLayout(selectable: boolean) {
  const getThemeOption = createThemeConfigReader(
    `screens.storeLocator.${selectable ? 'selectableListItem' : 'listItem'}`,
  );
  const ratioSetting = selectable ? 'ratioThumbnail' : 'ratioStoreLocatorThumbnail';
  return {
    selectable,
    isVertical: !selectable && getThemeOption<string>('display', 'vertical') === 'vertical',
    enableRadioButton: selectable && getThemeOption('enableRadioButton', true),
    enableThumbnail: getThemeOption('enableThumbnail', true),
    enableIcon: getThemeOption('enableIcon', true),
    showOpeningHours: getThemeOption('showOpeningHours', false),
    thumbnailRatio: SystemSettingService.getThemeConfig(ratioSetting, '1:1'),
  };
}

export type RowLayout = ReturnType<typeof getRowLayout>;
