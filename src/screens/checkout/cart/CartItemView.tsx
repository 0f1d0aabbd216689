/*
 * Renders one row of the cart and the placeholder for rows that are still loading. The row is
 * memoised with its own comparison and leaves the quantity and the total to two smaller
 * components, which read their prices from the same helper. A pending quantity drives the states
 * in between: a positive number is shown as the new quantity and marks the total as outdated,
 * while 0 fades the row out and disables its link. The row changes nothing itself, but reports
 * presses through the callbacks in its props.
 */
import { memo, useId, useMemo } from 'react';
import { Animated, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { PriceTag } from '@/components/catalogue/price-tag';
import { Skeleton, type SkeletonBar } from '@/components/feedback/skeleton';
import { useFadeOut } from '@/components/hooks/use-fade-out';
import { Text } from '@/components/layout/text';
import { SwipeableRow } from '@/components/lists/swipeable-row';
import { Icon } from '@/components/media/icon';
import { ImageRatio } from '@/components/media/image-views';
import {
  SelectorDialogPicker,
  type SelectorDialogPickerProps,
} from '@/components/pickers/selector-dialog-picker';
import { t } from '@/core/locale';
import { createThemeConfigReader, SystemSettingService } from '@/core/settings';
import { getSingleLineTitle } from '@/helpers/names';
import { isSkuAllowToCheckout, parseStockLevel } from '@/helpers/stock';
import { device } from '@/platform/device';
import {
  type CartLine,
  getAddonRows,
  getDiscountRows,
  getLinePrices,
  getQuantityOptions,
  getVariantText,
} from './cart-lines';
import type { CartLineError } from './cart-validation';
import styles from './item-styles';

export interface CartItemViewProps {
  cartLine: CartLine;
  currencyCode?: string | null;
  /** The new quantity while it is being saved, or 0 while the line is being removed. */
  pendingQuantity?: number;
  errors?: readonly CartLineError[];
  /** Whether the customer is a tester. Only testers see the error codes. */
  isTester?: boolean;
  /**
   * Defaults to true. If false, the link is disabled and the quantity becomes plain text after the
   * unit price, such as "x2".
   */
  editable?: boolean;
  /**
   * Defaults to true. If false, both ways to remove the line disappear: the swipe action and the
   * button.
   */
  removable?: boolean;
  onPressItem?: (line: CartLine) => void;
  onPressEditQuantity?: (line: CartLine, quantity: number) => void;
  onDeleteItem?: (line: CartLine) => void;
}

const getThemeOption = createThemeConfigReader('screens.cart.listItem');

/** Compares lines and errors by content, because every response contains new objects. */
const arePropsEqual = (previousProps: CartItemViewProps, nextProps: CartItemViewProps) =>
  (Object.keys(previousProps) as (keyof CartItemViewProps)[]).every((name) =>
    name === 'cartLine' || name === 'errors'
      ? JSON.stringify(previousProps[name]) === JSON.stringify(nextProps[name])
      : previousProps[name] === nextProps[name],
  );

/** Shows a cart line with its add-ons, quantity, prices and errors. */
export const CartItemView = memo(function CartItemView(props: CartItemViewProps) {
  const { cartLine, currencyCode, errors = [], editable = true, removable = true } = props;
  const onDeleteItem = () => props.onDeleteItem?.(cartLine);
  const sheet = styles();
  // Compares with 0 exactly, because undefined means that nothing is pending and must not fade the
  // row.
  const isRemoving = props.pendingQuantity === 0;
  const opacity = useFadeOut(isRemoving);
  const title = getSingleLineTitle(cartLine.sku?.product?.title);
  const variantText = getVariantText(cartLine);
  // On the web, the quantity picker refers to the title by this ID. It has to be unique, because
  // the screen can contain many rows.
  const titleId = useId();
  const removeLabel = t('screens.cart.item.delete');

  return (
    <SwipeableRow rightActions={removable ? [{ text: removeLabel, onPress: onDeleteItem }] : []}>
      <Animated.View style={[sheet.card, isRemoving && sheet.removing, { opacity }]}>
        {/* Place the link behind the content, because links must not contain controls like the picker. */}
        <PressableView
          role="link"
          aria-label={title}
          hitSlop={0}
          disabled={!editable || isRemoving}
          onPress={() => props.onPressItem?.(cartLine)}
          style={sheet.pressArea}
        />
        {getThemeOption('enableThumbnail', true) && (
          <View pointerEvents="none" style={sheet.thumbnail}>
            <ImageRatio
              source={{ uri: cartLine.colorOption?.defaultImage?.versions?.mobileMedium }}
              ratio={SystemSettingService.getThemeConfig('ratioThumbnail', '1:1')}
              resizeMode="contain"
              containerStyle={sheet.image}
            />
          </View>
        )}
        <View pointerEvents="box-none" style={sheet.content}>
          <View pointerEvents="none" style={sheet.textGroup}>
            {/* Hide the title from screen readers, because they already read it out as the link's label. */}
            <Text aria-hidden id={titleId} style={sheet.title}>
              {title}
            </Text>
            {Boolean(variantText) && <Text style={sheet.info}>{variantText}</Text>}
            {getAddonRows(cartLine, currencyCode).map(({ id, text, note }) => (
              <View key={id}>
                <Text style={sheet.info}>- {text}</Text>
                {Boolean(note) && (
                  <Text style={[sheet.info, sheet.note]}>
                    {t('screens.cart.item.message', { message: note })}
                  </Text>
                )}
              </View>
            ))}
          </View>
          <QuantityRow
            {...props}
            // Make screen readers announce the product title after the quantity.
            fieldProps={{
              accessibilityHint: title,
              ...(device.os === 'web' && { 'aria-describedby': titleId }),
            }}
          />
          <View pointerEvents="none" style={sheet.textGroup}>
            <LineTotal {...props} />
            {errors.map(({ code, error }) => (
              <Text key={`${code} ${error}`} role="alert" style={sheet.error}>
                {error}
                {props.isTester && <Text style={sheet.errorCode}> [{code}]</Text>}
              </Text>
            ))}
          </View>
          {removable && (
            <PressableView
              aria-label={`${removeLabel} ${title}`}
              onPress={onDeleteItem}
              activeOpacity={0.5}
              style={sheet.removeButton}
            >
              <Icon name="IconCross" style={sheet.removeIcon} />
              <Text style={sheet.removeText}>{removeLabel}</Text>
            </PressableView>
          )}
        </View>
      </Animated.View>
    </SwipeableRow>
  );
}, arePropsEqual);

/**
 * Shows the quantity as a picker, or as a suffix of the unit price if the props or the theme don't
 * allow changes. Inactive and sold-out products get an empty view instead. `editable` needs its
 * default here too, because the row passes on its original props, which lack the value if the
 * caller omits it.
 */
function QuantityRow({
  cartLine,
  currencyCode,
  pendingQuantity,
  editable = true,
  fieldProps,
  ...props
}: CartItemViewProps & Pick<SelectorDialogPickerProps, 'fieldProps'>) {
  const sheet = styles();
  // Stays above the early return, because React requires the same hooks in the same order on every
  // render.
  const quantityOptions = useMemo(() => getQuantityOptions(cartLine), [cartLine]);
  const stockLevel = cartLine.sku?.stockLevel;
  if (cartLine.skuIsInactive || parseStockLevel(stockLevel) <= 0) return <View style={sheet.noQuantity} />;

  // Uses `||` instead of `??`, because a pending 0 means removal: a line with a quantity of 2
  // keeps showing 2 while it fades out, not 0.
  const quantity = pendingQuantity || cartLine.quantity;
  const hasPicker = editable && getThemeOption('enableUpdateQuantity', true);
  const { unit, unitPoints } = getLinePrices(cartLine);
  return (
    <View pointerEvents="box-none" style={sheet.quantityRow}>
      {hasPicker && (
        <SelectorDialogPicker
          title={t('screens.cart.item.chooseQuantity')}
          dataSource={quantityOptions}
          selectedId={quantity}
          enableAutoSelect={false}
          error={!isSkuAllowToCheckout({ stockLevel, quantity })}
          onSelect={(index) => props.onPressEditQuantity?.(cartLine, quantityOptions[index]!.id)}
          fieldProps={fieldProps}
          style={sheet.picker}
        />
      )}
      <PriceTag
        pointerEvents="none"
        sellPrice={unit}
        sellLoyaltyPoints={unitPoints}
        currencyCode={currencyCode}
        priceOf="piece"
        suffix={hasPicker ? undefined : ` x${quantity}`}
        style={sheet.unitPriceTag}
        sellPriceTextStyle={sheet.unitPrice}
        sellLoyaltyPointsTextStyle={sheet.unitPrice}
      />
    </View>
  );
}

/**
 * The amounts belong to the cart line, not to the pending quantity. After a change from 2 to 3,
 * the total for 2 therefore stays visible in the outdated style until the change is no longer
 * pending. During a removal the pending quantity is 0, so this style doesn't apply and the fading
 * of the row takes its place.
 */
function LineTotal({ cartLine, currencyCode, pendingQuantity }: CartItemViewProps) {
  const sheet = styles();
  // `original` is undefined if it equals the total, so prices of 80.0 and 80.00 don't look like a
  // discount.
  const { total, totalPoints, original } = getLinePrices(cartLine);
  return (
    <View style={[sheet.textGroup, Boolean(pendingQuantity) && sheet.outdated]}>
      <PriceTag
        sellPrice={total}
        sellLoyaltyPoints={totalPoints}
        originalPrice={original}
        currencyCode={currencyCode}
        priceOf="line"
        sellPriceTextStyle={sheet.totalPrice}
        sellLoyaltyPointsTextStyle={sheet.totalPrice}
      />
      {getDiscountRows(cartLine, currencyCode).map(({ key, text, amount }) => (
        <View key={key} style={sheet.discount}>
          <Text style={[sheet.info, sheet.discountTitle]}>{text}</Text>
          <Text style={sheet.info}>{amount}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The bars are positioned by `y`, so a new height can require moving the bars below. The first one
 * ends at 20 and the second starts at 25; the last one ends at 110 + 20 = 130.
 */
const SKELETON_BARS: SkeletonBar[] = [
  { y: 0, width: '90%', height: 20 },
  { y: 25, width: '75%', height: 20 },
  { y: 60, width: '50%', height: 14 },
  { y: 80, width: '30%', height: 14 },
  { y: 110, width: '20%', height: 20 },
];

/**
 * Uses the card style and the thumbnail option of the real row, so a theme without thumbnails gets
 * no image placeholder either.
 */
export function CartItemSkeleton() {
  const sheet = styles();
  return (
    <View style={sheet.card}>
      {getThemeOption('enableThumbnail', true) && <Skeleton style={sheet.skeletonImage} />}
      <Skeleton bars={SKELETON_BARS} style={sheet.skeletonText} />
    </View>
  );
}
