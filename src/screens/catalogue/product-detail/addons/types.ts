import type { PriceTagProps } from '@/components/catalogue/price-tag';
import type { ProductAddon } from '@/core/records';

export type SelectionType = 'single' | 'multiple' | 'quantity';

export type NoteLimits = NonNullable<NonNullable<ProductAddon['meta']>['addonCustomerRemarks']>[number];

export interface RequiredLabel {
  state: 'optional' | 'incomplete' | 'incompleteError' | 'fulfilled';
  count: number;
}

/** A SKU that the customer can select in a section. */
export interface AddonOption {
  /** SKU ID. */
  id: number;
  skuCode?: string | null;
  /** ID of the product that the SKU belongs to. */
  addonId: number;
  productAddonId: number | null;
  parentIdentifierUuid: string;
  quantity: number;
  identifierUuids: readonly string[];
  customerRemark?: string | null;
  stockLevel: number;
  max: number;
  isUnavailable: boolean;
  /** Never true for a selected option, so that the customer can always deselect it. */
  disabled: boolean;
  /** The name without a suffix, as shown in the cart. */
  name: string;
  /** The name, with a suffix if the option is loading or unavailable. */
  title: string;
  price: false | readonly (PriceTagProps | undefined)[];
  thumbnailUrl?: string;
  requiredLabel?: RequiredLabel;
  /** Only set if the customer can add a note to the option. */
  noteLimits?: NoteLimits;
}

/**
 * An add-on section, identified by `id` and `parentIdentifierUuid` together. If `type` is missing, the
 * section consists only of a title.
 */
export interface AddonSection extends Omit<ProductAddon, 'addons'> {
  parentIdentifierUuid: string;
  type?: SelectionType;
  title?: string | null;
  description?: string | null;
  parentTitle?: string;
  required: boolean;
  requiredLabel?: RequiredLabel;
  /** Whether the selection follows the section's rules. Otherwise, the product can't be added to the cart. */
  isComplete: boolean;
  error: boolean;
  options: readonly AddonOption[];
}

export interface RowChange {
  /** The new quantity. For radio buttons and checkboxes, whether the option is selected. */
  value: boolean | number;
  customerRemark?: string;
  item: Pick<AddonOption, 'id'>;
  sectionId: number | null;
  sectionParentIdentifierUuid: string;
}
