import { useEffect, useRef, useState } from 'react';
import type { Cart, Product, ProductAddon, Sku } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { isNotNullOrUndefined } from '@/helpers/utils';
import { uuid } from '@/platform/random';
import type { AddonValueEntry } from './addon-value';
import { findMainLine, getGroupLines, restoreAddons } from './edited-lines';
import { findDefaultColor } from './selection';

const INITIAL_ADDONS_STATE = {
  addonsValue: [] as readonly AddonValueEntry[],
  addonsTouched: [] as readonly (number | null)[],
  displayAddonsErrors: false,
  addonsChecks: 0,
};

const findValidId = (...ids: unknown[]) => ids.map(Number).find((id) => id > 0);

interface ProductChoiceOptions {
  params: Partial<ParamsOf<'ProductDetail'>>;
  cart: Partial<Cart>;
  product: Partial<Product>;
  productAddons: readonly ProductAddon[];
  skuStore: readonly Sku[];
  isLoaded: boolean;
}

/**
 * Manages the selected colour, size, quantity and add-ons. If the customer edits a cart line, starts with
 * that line's values.
 */
export function useProductChoice({
  params,
  cart,
  product,
  productAddons,
  skuStore,
  isLoaded,
}: ProductChoiceOptions) {
  const { sku, colorOptionId, groupUuid } = params;
  const editedLines = getGroupLines(cart, groupUuid);
  const editedLine = findMainLine(editedLines);
  const [choice, setChoice] = useState(() => ({
    // Prefer `colorOptionId` to the SKU's colour, because links update only `colorOptionId`.
    colorId: findValidId(colorOptionId, sku?.colorOption?.id),
    sizeId: findValidId(sku?.sizeOption?.id),
    quantity: editedLine?.quantity ?? params.quantity ?? 1,
    lineUuid: uuid(),
    ...INITIAL_ADDONS_STATE,
  }));
  type ChoiceUpdate = Partial<typeof choice>;
  const updateChoice = (update: ChoiceUpdate | ((currentChoice: typeof choice) => ChoiceUpdate)) =>
    setChoice((currentChoice) => ({
      ...currentChoice,
      ...(typeof update === 'function' ? update(currentChoice) : update),
    }));

  // Select the default colour only once, so that the page doesn't switch to another colour if the selected
  // colour sells out later. Skip edited cart lines, which have their own colour.
  if (choice.colorId === undefined && !params.fromShoppingCart) {
    const defaultColorId = findDefaultColor(product, skuStore)?.id;
    if (isNotNullOrUndefined(defaultColorId)) updateChoice({ colorId: defaultColorId });
  }

  // The stored cart may lack the edited line. If so, set the quantity once the page has fetched the cart.
  const [hasLineQuantity, setHasLineQuantity] = useState(Boolean(editedLine));
  if (editedLine && !hasLineQuantity) {
    setHasLineQuantity(true);
    updateChoice({ quantity: editedLine.quantity ?? 1 });
  }

  const hasRestoredAddonsRef = useRef(false);
  useEffect(() => {
    if (hasRestoredAddonsRef.current || !isLoaded || !editedLine) return;
    hasRestoredAddonsRef.current = true;
    if (productAddons.length)
      updateChoice({ addonsValue: restoreAddons(editedLines, productAddons, skuStore) });
  });

  return {
    choice,
    updateChoice,
    editedLine,
    mainIdentifierUuid: editedLine?.identifierUuid ?? choice.lineUuid,
    /** Resets the page for the next item, but keeps the colour and size. */
    resetQuantityAndAddons: () => updateChoice({ ...INITIAL_ADDONS_STATE, quantity: 1, lineUuid: uuid() }),
  };
}
