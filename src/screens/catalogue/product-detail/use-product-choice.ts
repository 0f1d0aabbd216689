import { useMemo, useState } from 'react';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import type { OrderMethod } from '@/core/order-method';
import type { Cart, Product, ProductAddon, Sku } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { isNotNullOrUndefined } from '@/helpers/utils';
import { uuid } from '@/platform/random';
import type { AddonValueEntry } from './addon-value';
import { buildSections } from './addons/build-sections';
import type { RowChange } from './addons/types';
import { applyDefaults, applyRowChange } from './addons/value-changes';
import { findMainLine, getGroupLines, restoreAddons } from './edited-lines';
import { getFailedChecks } from './failed-checks';
import { getAddonAvailableQuantity } from './quantity-limit';
import { findDefaultColor } from './selection';

/** What the customer has selected. Missing values come from the edited cart line or from the defaults. */
interface ChoiceChanges {
  colorId?: number;
  sizeId?: number;
  /** Temporary UUID of the main line. Each item that is added to the cart gets a new one. */
  lineUuid: string;
  quantity?: number;
  /** All selected add-ons. Missing until one of them changes. */
  addons?: readonly AddonValueEntry[];
  /** IDs of the add-on sections that the customer or a default selection has changed. */
  touchedSectionIds: readonly (number | null)[];
  /** Number of times the customer has pressed the add-to-cart button while the add-ons were incomplete. */
  addonsCheckCount: number;
}

const createItemChanges = () => ({ lineUuid: uuid(), touchedSectionIds: [], addonsCheckCount: 0 });

const findValidId = (...ids: unknown[]) => ids.map(Number).find((id) => id > 0);

interface ProductChoiceOptions {
  params: Partial<ParamsOf<'ProductDetail'>>;
  cart: Cart;
  product: Partial<Product>;
  productAddons: readonly ProductAddon[];
  skuStore: readonly Sku[];
  orderMethod: OrderMethod;
  storeMenuCodes: readonly string[];
  /** The customer rank that determines the member prices. */
  rankCode: string;
  isLoading: boolean;
  hasFailed: boolean;
  /** Whether an item is being added to the cart. */
  isAdding: boolean;
}

/**
 * Manages the selected colour, size, quantity and add-ons, and builds the add-on sections. If the customer
 * edits a cart line, returns the line's quantity and add-ons until the customer changes them.
 */
export function useProductChoice({
  params: { sku, colorOptionId, quantity: initialQuantity, groupUuid, fromShoppingCart = false },
  cart,
  product,
  productAddons,
  skuStore,
  orderMethod,
  storeMenuCodes,
  rankCode,
  isLoading,
  hasFailed,
  isAdding,
}: ProductChoiceOptions) {
  const [changes, setChanges] = useState<ChoiceChanges>(() => ({
    // Prefer `colorOptionId` to the SKU's colour, because links update only `colorOptionId`.
    colorId: findValidId(colorOptionId, sku?.colorOption?.id),
    sizeId: findValidId(sku?.sizeOption?.id),
    quantity: initialQuantity,
    ...createItemChanges(),
  }));
  const updateChanges = (update: Partial<ChoiceChanges>) =>
    setChanges((latestChanges) => ({ ...latestChanges, ...update }));

  const editedLines = getGroupLines(cart, groupUuid);
  const editedLine = findMainLine(editedLines);
  const invalidSkuIds = useMemo(() => {
    const isInvalid = (item: Sku) => getFailedChecks(item, orderMethod, storeMenuCodes).length > 0;
    return new Set(skuStore.filter(isInvalid).map(({ id }) => id));
  }, [skuStore, orderMethod, storeMenuCodes]);

  /** Completes the changes with the values of the edited line, and builds the add-on sections. */
  function resolveChoice(latestChanges: ChoiceChanges) {
    const quantity = latestChanges.quantity ?? editedLine?.quantity ?? 1;
    const addons = latestChanges.addons ?? restoreAddons(editedLines, productAddons, skuStore);
    const mainIdentifierUuid = editedLine?.identifierUuid ?? latestChanges.lineUuid;
    const addonSections = buildSections({
      addons: productAddons,
      value: addons,
      mainIdentifierUuid,
      displayErrors: latestChanges.addonsCheckCount > 0,
      skus: skuStore,
      invalidSkuIds,
      getAddonAvailableQuantity: (skuId) =>
        getAddonAvailableQuantity({ skus: skuStore, cart, groupUuid }, skuId, quantity),
      rankCode,
      loading: isLoading,
    });
    return { ...latestChanges, quantity, addons, mainIdentifierUuid, addonSections };
  }
  const choice = resolveChoice(changes);

  /** Updates the state while rendering. In an effect, the page would briefly appear without the defaults. */
  function selectDefaults() {
    // Select the default colour only once, so that the page doesn't switch to another colour if the selected
    // colour sells out later.
    if (choice.colorId === undefined) {
      const colorId = findDefaultColor(product, skuStore)?.id;
      if (isNotNullOrUndefined(colorId)) updateChanges({ colorId });
    }
    // Wait for the stock of the add-ons.
    if (isLoading || hasFailed) return;
    const { addons, addonSections, touchedSectionIds } = choice;
    const { value, changedSectionIds } = applyDefaults(addons, addonSections, touchedSectionIds);
    if (changedSectionIds.length)
      updateChanges({ addons: value, touchedSectionIds: [...touchedSectionIds, ...changedSectionIds] });
  }
  // Skip this for edited cart lines, which have their own colour and add-ons.
  if (!fromShoppingCart) selectDefaults();

  /**
   * Changes the latest choice, because the customer may press again before the page has re-rendered. Ignores
   * changes while an item is being added, so that the page shows what is being sent. Stable, because memoised
   * rows of add-ons keep the `onAddonChange` of an earlier render.
   */
  const applyCustomerChange = useStableCallback(
    (getUpdate: (latestChoice: typeof choice) => Partial<ChoiceChanges>) => {
      if (isAdding) return;
      setChanges((latestChanges) => ({ ...latestChanges, ...getUpdate(resolveChoice(latestChanges)) }));
    },
  );

  return {
    choice,
    editedLine,
    onSelectColor: (colorId: number) => applyCustomerChange(() => ({ colorId, sizeId: undefined })),
    onSelectSize: (sizeId: number) => applyCustomerChange(() => ({ sizeId })),
    onQuantityChange: (quantity: number) => applyCustomerChange(() => ({ quantity })),
    onAddonChange: (change: RowChange) =>
      applyCustomerChange(({ addons, addonSections, touchedSectionIds }) => ({
        addons: applyRowChange(addons, addonSections, change),
        touchedSectionIds: [...new Set([...touchedSectionIds, change.sectionId])],
      })),
    onCheckAddons: () =>
      applyCustomerChange(({ addonsCheckCount }) => ({ addonsCheckCount: addonsCheckCount + 1 })),
    /** Resets the quantity and the add-ons, but keeps the colour and size. */
    startNextItem: () => setChanges(({ colorId, sizeId }) => ({ colorId, sizeId, ...createItemChanges() })),
  };
}
