/*
 * Builds the options of a success dialog with a picture and two buttons, which depend on whether
 * the caller passed `onNavToOrder`.
 */
import { View } from 'react-native';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { ScreenWidth } from '@/theme';
import { createDismissButton, getDialogText, type Preset } from './preset';
import styles from './styles';

/**
 * With `onNavToOrder`, the order button comes first and both buttons are outlined. Without it, the
 * coupons button isn't outlined, and a dismiss button without a callback follows.
 */
export const assignOrderSuccess: Preset = ({ params: { onNavToOrder, onNavToCoupons } }) => {
  const sheet = styles();
  const couponsButton = {
    text: t('screens.modalDialog.modalParams.assignOrderSuccess.buttons.coupons'),
    onPress: onNavToCoupons,
  };
  const orderButton = {
    text: t('screens.modalDialog.modalParams.assignOrderSuccess.buttons.orderDetail'),
    onPress: onNavToOrder,
    outlined: true,
  };
  return {
    ...getDialogText('assignOrderSuccess'),
    headerStylesOverride: sheet.successHeader,
    headerTextStylesOverride: sheet.successTitle,
    htmlTagsStylesOverride: { p: sheet.successText },
    // The icon is as wide as its box in `sheet.picture`, so change both factors together.
    renderContent: () => (
      <View style={sheet.picture}>
        <Icon name="IconAssignOrderSuccess" width={ScreenWidth() * 0.65} />
      </View>
    ),
    buttons: onNavToOrder
      ? [orderButton, { ...couponsButton, outlined: true }]
      : [couponsButton, createDismissButton('assignOrderSuccess')],
  };
};
