/*
 * Turns a configurable list of part names into the elements of a product card. Each name selects a
 * renderer from a lookup table, which reads what it needs from the shared card contents and
 * returns a falsy value when it has nothing to show. The card view calls this separately for the
 * parts above the swatches, the swatches themselves and the parts below.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { CustomLabel } from '@/components/catalogue/custom-label';
import { PriceLoader, type Prices, ProductPriceView } from '@/components/catalogue/product-price';
import { ProductTitle } from '@/components/catalogue/product-title';
import { SwatchListView } from '@/components/catalogue/swatch-list';
import { Text } from '@/components/layout/text';
import type { ColorOption, Product, Sku } from '@/core/records';
import { contentStyles } from './styles';
import type { CardOptions } from './types';

export interface CardContents extends CardOptions, Prices {
  product?: Product;
  /** The colour that the card shows. */
  colorOption?: ColorOption | null;
  /** The card shows the lowest price of these SKUs. */
  skus: readonly Sku[];
  customerRankCode: string;
  /**
   * Zero or less makes the label part appear even if the product has no custom labels.
   */
  stockLevel: number;
  maxNoOfCustomLabel: number;
  showSwatches: boolean;
  onPressColorSwatch: (colorOption: ColorOption) => void;
}

type CardPartRenderer = (
  card: CardContents,
  sheet: ReturnType<typeof contentStyles>,
) => ReactElement | false | undefined;

/**
 * The elements end up in an array, so each renderer sets its own fixed key. A name should
 * therefore occur only once per call.
 */
const partRenderers: Record<string, CardPartRenderer> = {
  customLabels: ({ product, stockLevel, maxNoOfCustomLabel, soldOutOverrideAllLabels }, sheet) =>
    (Boolean(product?.activeCustomLabels?.length) || stockLevel <= 0) && (
      <CustomLabel
        key="customLabels"
        activeCustomLabels={product?.activeCustomLabels}
        frontendPosition="1"
        stockLevel={stockLevel}
        maxNoOfCustomLabel={maxNoOfCustomLabel}
        soldOutLabelOverrideAllExistingLabels={soldOutOverrideAllLabels}
        groupLabelContainerOverrideStyle={sheet.labels}
      />
    ),
  title: ({ product, titleMaxNumberOfLines }, sheet) =>
    Boolean(product?.title) && (
      <ProductTitle
        key="title"
        title={product?.title}
        titleStyle={[sheet.title]}
        numberOfLines={titleMaxNumberOfLines}
      />
    ),
  // The loader replaces the whole price part while prices are loading, so the amounts are not read
  // until then.
  price: (card, sheet) =>
    card.priceLoading ? (
      <View key="price" style={[sheet.row, sheet.priceLoader]}>
        <PriceLoader />
      </View>
    ) : (
      <ProductPriceView
        key="price"
        sellPrice={card.sellPrice}
        originalPrice={card.originalPrice}
        sellLoyaltyPoints={card.sellLoyaltyPoints}
        skus={card.skus}
        currentCustomerRank={card.customerRankCode}
        sellLoyaltyPointsOnlySellPricePlaceholder=""
        style={sheet.row}
        priceStyle={sheet.row}
        priceTextStyle={sheet.price}
      />
    ),
  // Details that consist only of whitespace count as missing. The line limit of 2 applies when the
  // option is undefined.
  details: ({ product, descriptionMaxNumberOfLines = 2 }, sheet) =>
    Boolean(product?.detailsPlainText?.trim()) && (
      <Text key="details" numberOfLines={descriptionMaxNumberOfLines} style={sheet.text}>
        {product?.detailsPlainText?.trim()}
      </Text>
    ),
  // The name is hidden if the product's variant type says so. A missing product or variant type
  // does not hide it.
  variantsName: ({ product, colorOption }, sheet) =>
    !product?.colorOptionVariantType?.hideVariant &&
    Boolean(colorOption?.name) && (
      <Text key="variantsName" style={sheet.text}>
        {colorOption?.name}
      </Text>
    ),
  // The caller decides through `showSwatches` whether there is a choice to offer. Pressing a
  // swatch passes the colour to the card's owner, which then supplies a new `colorOption`.
  swatches: ({ showSwatches, product, colorOption, onPressColorSwatch }, sheet) =>
    showSwatches && (
      <View key="swatches" style={sheet.row}>
        <SwatchListView product={product} selectedColorOption={colorOption} onPress={onPressColorSwatch} />
      </View>
    ),
};

/** Renders the given parts of a card in order. Skips parts without content. */
export function renderCardParts(names: readonly string[], card: CardContents) {
  const sheet = contentStyles({ align: card.contentTextAlign, size: card.contentTextSize });
  // The own-property check keeps inherited names such as 'toString' from being called as
  // renderers. Unknown names become false and are filtered out, so the result's length tells the
  // caller whether anything was rendered.
  return names
    .map((name) => Object.hasOwn(partRenderers, name) && partRenderers[name]?.(card, sheet))
    .filter((part) => Boolean(part));
}
