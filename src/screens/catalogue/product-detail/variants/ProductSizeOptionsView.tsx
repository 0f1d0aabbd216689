/*
 * Lets the customer pick a size from a radio list or a dropdown. The SKUs become size options
 * through `toSizeOptions`, then selector options that both layouts share, and both layouts report
 * a choice through `selectSize`. The component keeps no state: the selection comes in as `value`
 * and leaves through `onChange`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { RadioGroup } from '@/components/forms/radio-group';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import type { LoyaltyInformation, Sku } from '@/core/records';
import { productDetailStyles } from '../styles';
import { PointsBalance } from './PointsBalance';
import { SizeLabel } from './SizeLabel';
import { SizeOptionsLoader } from './SizeOptionsLoader';
import { SizePickerController } from './SizePickerController';
import { toSizeOptions } from './size-options';
import styles from './size-styles';

export interface ProductSizeOptionsViewProps {
  /** One SKU for each size. */
  data?: readonly Sku[];
  value?: number | null;
  onChange?: (id: number) => void;
  title: string;
  /** "list" shows all sizes at once. Any other value shows a dropdown. */
  displayMode?: string;
  enableInlinePrice?: boolean;
  disabled?: boolean;
  loading?: boolean;
  isLoggedIn: boolean;
  loyaltyInformation: LoyaltyInformation;
  /** Rendered next to the title. */
  children?: ReactNode;
}

export function ProductSizeOptionsView({
  data = [],
  value,
  onChange,
  title,
  displayMode = 'dropdown',
  enableInlinePrice = false,
  disabled = false,
  loading = false,
  isLoggedIn,
  loyaltyInformation,
  children,
}: ProductSizeOptionsViewProps) {
  // Returns before the SKUs are looked at, because an empty `data` would otherwise be shown as
  // sold out while the sizes are still loading.
  if (loading) {
    return (
      <View style={styles().field}>
        <SizeOptionsLoader />
      </View>
    );
  }
  const options = toSizeOptions(data, loyaltyInformation);
  // `every` is true for an empty array, so a product without SKUs also counts as sold out and its
  // selector is disabled.
  const areAllSizesSoldOut = options.every(({ isSoldOut }) => isSoldOut);
  const isList = displayMode === 'list';
  // A price of 0 points still counts as a points price. Only null and undefined do not.
  const hasPointsPrice = data.some(({ sellLoyaltyPoints }) => sellLoyaltyPoints != null);
  const pointsBalance = hasPointsPrice && isLoggedIn && (
    <PointsBalance balance={loyaltyInformation.totalLoyaltyPoints} />
  );
  // An available size stays a plain string unless prices are enabled. With `enableInlinePrice`
  // off, an available "M" is just "M", while a sold-out "M" becomes a SizeLabel that adds the
  // sold-out text.
  const selectorOptions = options.map((option) => {
    const isNameOnly = !enableInlinePrice && !option.isSoldOut;
    const label = isNameOnly ? (
      option.name
    ) : (
      <SizeLabel key={option.id} option={option} isInline={displayMode === 'dropdown'} />
    );
    return { id: option.id, disabled: option.disabled, name: label, title: label };
  });
  // Ids may arrive as strings and are converted to numbers. Undefined and 0 are ignored; 0 is the
  // id that `toSizeOptions` gives a SKU without a size option.
  const selectSize = (id?: number | string) => id && onChange?.(Number(id));

  if (isList) {
    return (
      <View style={styles().list}>
        <View style={styles().listHeader}>
          <View style={styles().header}>
            <Text role="heading" style={[productDetailStyles().descriptionHeader, styles().listTitle]}>
              {title}
            </Text>
            {children}
          </View>
          {pointsBalance}
        </View>
        <RadioGroup
          aria-label={title}
          options={selectorOptions}
          selected={value}
          disabled={disabled || areAllSizesSoldOut}
          onChange={selectSize}
        />
      </View>
    );
  }
  // The dropdown reports an index instead of an id. The index is looked up in `selectorOptions`,
  // so the data source must keep the same order as that array.
  return (
    <View style={styles().field}>
      <View style={styles().header}>
        <Text style={productDetailStyles().sectionTitle}>{title}</Text>
        {children}
      </View>
      {pointsBalance}
      <SizePickerController
        dataSource={areAllSizesSoldOut ? [] : selectorOptions}
        selectedId={value}
        disabled={disabled || areAllSizesSoldOut}
        placeholder={
          areAllSizesSoldOut
            ? t('screens.productDetail.sizePickerPlaceholderSoldOut')
            : t('screens.productDetail.sizePickerPlaceholder', { name: title })
        }
        onSelect={(index) => selectSize(selectorOptions[index]?.id)}
      />
    </View>
  );
}
