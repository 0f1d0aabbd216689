import { useEffect, useRef, useState } from 'react';
import type { Cart, ProductAddon, Sku } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { uuid } from '@/platform/random';
import type { AddonValueEntry } from './addon-value';
import { choicesOf, linesOfGroup, mainLineOf } from './edited-lines';

const NO_ADDONS = {
  addonsValue: [] as readonly AddonValueEntry[],
  addonsTouched: [] as readonly (number | null)[],
  displayAddonsErrors: false,
  addonsChecks: 0,
};

const idOf = (...ids: unknown[]) => ids.map(Number).find((id) => id > 0);

interface Options {
  params: Partial<ParamsOf<'ProductDetail'>>;
  cart: Partial<Cart>;
  productAddons: readonly ProductAddon[];
  skuStore: readonly Sku[];
  isComplete: boolean;
}

/** The chosen colour, size, quantity and add-ons; an edited cart line supplies the initial values. */
export function useChoice({ params, cart, productAddons, skuStore, isComplete }: Options) {
  const { sku, colorOptionId, groupUuid } = params;
  const lines = linesOfGroup(cart, groupUuid);
  const editedLine = mainLineOf(lines);
  const [choice, setChoice] = useState(() => ({
    // A link to the open page changes `colorOptionId` but not `sku`, so the id wins.
    colorId: idOf(colorOptionId, sku?.colorOption?.id),
    sizeId: idOf(sku?.sizeOption?.id),
    quantity: editedLine?.quantity ?? params.quantity ?? 1,
    lineUuid: uuid(),
    ...NO_ADDONS,
  }));
  type Part = Partial<typeof choice>;
  const change = (part: Part | ((present: typeof choice) => Part)) =>
    setChoice((present) => ({ ...present, ...(typeof part === 'function' ? part(present) : part) }));

  // The edited line may arrive only with the page's own read of the cart.
  const [hasQuantity, setHasQuantity] = useState(Boolean(editedLine));
  if (editedLine && !hasQuantity) {
    setHasQuantity(true);
    change({ quantity: editedLine.quantity ?? 1 });
  }

  const isFilled = useRef(false);
  useEffect(() => {
    if (isFilled.current || !isComplete || !editedLine) return;
    isFilled.current = true;
    if (productAddons.length) change({ addonsValue: choicesOf(lines, productAddons, skuStore) });
  });

  return {
    choice,
    change,
    editedLine,
    mainIdentifierUuid: editedLine?.identifierUuid ?? choice.lineUuid,
    /** Resets quantity and add-ons, and keeps colour and size. */
    startAnew: () => change({ ...NO_ADDONS, quantity: 1, lineUuid: uuid() }),
  };
}
