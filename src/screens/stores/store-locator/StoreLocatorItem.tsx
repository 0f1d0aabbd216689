/*
 * Draws one row of the store list, in a layout that the caller sets through flags. In a picker the
 * row acts as a radio button. Otherwise it acts as a link and has the store's action buttons below
 * it. The parts that depend on the layout, such as the thumbnail, logo and opening hours, appear
 * only if their flag is on and, for the logo and hours, if the store has the data.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { RadioButton } from '@/components/forms/radio-button';
import { Text } from '@/components/layout/text';
import { HTMLView } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { ImageBase64 } from '@/components/media/image-base64';
import { ImageRatio } from '@/components/media/image-views';
import { type StoreActions, StoreButtons } from '@/components/stores/store-buttons';
import { t } from '@/core/locale';
import type { StoreOrWarehouse } from '@/core/records';
import { getTextFromHtml } from '@/helpers/html';
import itemStyles from './item-styles';
import type { RowLayout } from './row-layout';
import { formatStoreAddress } from './store-rows';

/**
 * The layout flags are props of their own rather than one object, so `memo` compares them by
 * value.
 */
interface StoreLocatorItemProps extends RowLayout {
  store: StoreOrWarehouse;
  /**
   * Marks the radio button, and is announced to screen readers only in a picker.
   */
  selected: boolean;
  /**
   * Concerns this store's booking button only. A picker has no such button.
   */
  bookingButtonLoading: boolean;
  actions: StoreActions;
  /**
   * Gets the store as an argument, so that one function can serve all rows.
   */
  onPress: (store: StoreOrWarehouse) => void;
}

/**
 * `memo` skips a row whose props are all identical to the last ones. This works only while the
 * parent passes the same `actions` and `onPress` functions between renders, which is why the
 * controller wraps its press handlers in `useCallback`.
 */
export const StoreLocatorItem = memo((props: StoreLocatorItemProps) => {
  // The flags combine. For example, the address gets a single line in a picker without thumbnails,
  // and up to three lines in any other row. The arrow needs a row that is neither vertical nor in
  // a picker.
  const { store, selected, selectable, isVertical, enableThumbnail, onPress } = props;
  const styles = itemStyles({ isVertical, enableThumbnail });
  // False if the layout hides the hours, and empty or undefined if the description has none. The
  // markup treats these cases alike and leaves the block out.
  const openingHours = props.showOpeningHours && getTextFromHtml(store.description, 'time');
  // The brand's logo comes before the store's own icon. `||` also skips an empty logo.
  const logo = props.enableIcon && (store.meta?.brandLogo || store.iconDataUri);
  // The logo is square, and smaller in a picker.
  const logoSize = selectable ? 42 : 60;

  // Keep the buttons outside the pressable area, because screen readers can't reach nested controls.
  return (
    <View style={styles.item}>
      <PressableView
        role={selectable ? 'radio' : 'link'}
        aria-checked={selectable ? selected : undefined}
        activeOpacity={0.5}
        onPress={() => onPress(store)}
        style={styles.pressable}
      >
        {props.enableRadioButton && (
          <View style={styles.radio}>
            <RadioButton selected={selected} />
          </View>
        )}
        {enableThumbnail && (
          <ImageRatio
            source={{ uri: store.bannerImages?.[0]?.versions?.mobileLarge }}
            ratio={props.thumbnailRatio}
            containerStyle={styles.thumbnail}
          />
        )}
        <View style={styles.details}>
          <View style={styles.textColumn}>
            <Text style={styles.name}>{store.name}</Text>
            <Text numberOfLines={selectable && !enableThumbnail ? 1 : 3} style={styles.address}>
              {formatStoreAddress(store)}
            </Text>
            {openingHours ? (
              <View style={styles.hours}>
                <Text style={styles.address}>{t('screens.storeLocator.openingHours')}</Text>
                <HTMLView html={`<div>${openingHours}</div>`} tagsStylesOverride={{ div: styles.address }} />
              </View>
            ) : null}
          </View>
          {logo ? <ImageBase64 uri={logo} width={logoSize} height={logoSize} /> : null}
        </View>
        {!isVertical && !selectable && (
          <View style={styles.disclosure}>
            <Icon name="IconDisclosureRight" style={styles.disclosureIcon} />
          </View>
        )}
      </PressableView>
      {!selectable && (
        <StoreButtons
          {...props.actions}
          store={store}
          screen="storeLocator"
          isBookingPageLoading={props.bookingButtonLoading}
          style={styles.buttons}
          buttonProps={{ mini: true, style: styles.button }}
        />
      )}
    </View>
  );
});
