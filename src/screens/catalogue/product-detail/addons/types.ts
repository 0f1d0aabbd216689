import type { PriceTagProps } from '@/components/catalogue/price-tag';
import type { ProductAddon } from '@/core/records';

export type SelectionType = 'single' | 'multiple' | 'quantity';

export type RemarkLimits = NonNullable<NonNullable<ProductAddon['meta']>['addonCustomerRemarks']>[number];

export interface RequiredLabel {
  state: 'optional' | 'incomplete' | 'incompleteError' | 'fulfilled';
  count: number;
}

/** One sku that a section offers. */
export interface AddonOption {
  /** The id of the sku. */
  id: number;
  skuCode?: string | null;
  /** The id of the product that has the sku. */
  addonId: number;
  productAddonId: number | null;
  parentIdentifierUuid: string;
  quantity: number;
  identifierUuids: readonly string[];
  customerRemark?: string | null;
  stockLevel: number;
  max: number;
  isUnavailable: boolean;
  /** Never true for a chosen row, which can always be taken back. */
  disabled: boolean;
  /** The plain name, as it goes into the cart. */
  name: string;
  /** The name with its "loading" or "unavailable" suffix. */
  title: string;
  price: false | readonly (PriceTagProps | undefined)[];
  thumbnailUrl?: string;
  requiredLabel?: RequiredLabel;
  /** Only on a row that takes a remark. */
  remarkLimits?: RemarkLimits;
}

/** A section is known by its id together with its parent. One without a `type` is only a title. */
export interface AddonSection extends Omit<ProductAddon, 'addons'> {
  parentIdentifierUuid: string;
  type?: SelectionType;
  title?: string | null;
  description?: string | null;
  parentTitle?: string;
  required: boolean;
  requiredLabel?: RequiredLabel;
  /** Whether the product may go into the cart, as far as this section goes. */
  isComplete: boolean;
  error: boolean;
  options: readonly AddonOption[];
}

export interface RowChange {
  /** Whether the row is chosen, or its new quantity. */
  value: boolean | number;
  customerRemark?: string;
  item: Pick<AddonOption, 'id'>;
  sectionId: number | null;
  sectionParentIdentifierUuid: string;
}
