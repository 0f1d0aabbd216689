import { useEffect, useRef, useState } from 'react';
import type { Cart, ProductAddon, Sku } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { uuid } from '@/platform/random';
import type { AddonValueEntry } from './addon-value';
import { findMainLine, getGroupLines, restoreAddons } from './edited-lines';

const NO_ADDONS = {
  addonsValue: [] as readonly AddonValueEntry[],
  addonsTouched: [] as readonly (number | null)[],
  displayAddonsErrors: false,
  addonsChecks: 0,
};

const findValidId = (...ids: unknown[]) => ids.map(Number).find((id) => id > 0);

interface Options {
  params: Partial<ParamsOf<'ProductDetail'>>;
  cart: Partial<Cart>;
  productAddons: readonly ProductAddon[];
  skuStore: readonly Sku[];
  isLoaded: boolean;
}

/**
 * Manages the selected colour, size, quantity and add-ons. An edited cart line provides their initial values.
 */
export function useProductChoice({ params, cart, productAddons, skuStore, isLoaded }: Options) {
  const { sku, colorOptionId, groupUuid } = params;
  const lines = getGroupLines(cart, groupUuid);
  const editedLine = findMainLine(lines);
  const [choice, setChoice] = useState(() => ({
    // Prefer `colorOptionId`, because a link to the open page changes it but not `sku`.
    colorId: findValidId(colorOptionId, sku?.colorOption?.id),
    sizeId: findValidId(sku?.sizeOption?.id),
    quantity: editedLine?.quantity ?? params.quantity ?? 1,
    lineUuid: uuid(),
    ...NO_ADDONS,
  }));
  type ChoiceUpdate = Partial<typeof choice>;
  const change = (update: ChoiceUpdate | ((currentChoice: typeof choice) => ChoiceUpdate)) =>
    setChoice((currentChoice) => ({
      ...currentChoice,
      ...(typeof update === 'function' ? update(currentChoice) : update),
    }));

  // The stored cart may lack the edited line. If so, set the quantity once the page has fetched the cart.
  const [hasLineQuantity, setHasQuantity] = useState(Boolean(editedLine));
  if (editedLine && !hasLineQuantity) {
    setHasQuantity(true);
    change({ quantity: editedLine.quantity ?? 1 });
  }

  const hasRestoredAddonsRef = useRef(false);
  useEffect(() => {
    if (hasRestoredAddonsRef.current || !isLoaded || !editedLine) return;
    hasRestoredAddonsRef.current = true;
    if (productAddons.length) change({ addonsValue: restoreAddons(lines, productAddons, skuStore) });
  });

  return {
    choice,
    change,
    editedLine,
    mainIdentifierUuid: editedLine?.identifierUuid ?? choice.lineUuid,
    /** Prepares the page for the next item, with the same colour and size. */
    resetQuantityAndAddons: () => change({ ...NO_ADDONS, quantity: 1, lineUuid: uuid() }),
  };
}
