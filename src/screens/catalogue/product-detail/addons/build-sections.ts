import type { LocalisedText, ProductAddon } from '@/core/records';
import { getLocalisedText } from '@/helpers/localised';
import { type AddonValueEntry, chosenUnits } from '../addon-value';
import { type AddonStock, optionsOf } from './addon-options';
import { isComplete, isFulfilled, isRequired, selectionType } from './section-rules';
import type { AddonSection, RequiredLabel } from './types';

export interface SectionSources extends AddonStock {
  addons: readonly ProductAddon[];
  value: readonly AddonValueEntry[];
  mainIdentifierUuid: string;
  displayErrors: boolean;
}

interface Place {
  addon: ProductAddon;
  parentIdentifierUuid: string;
  parentTitle?: string;
}

/** Keeps an empty text, which hides the header, apart from a missing one, which gets the default title. */
const textOf = (text?: LocalisedText | null) => {
  const shown = getLocalisedText(text);
  const isBlank = text === '' || Object.values(text ?? {}).includes('');
  return shown || (isBlank ? '' : undefined);
};

function requiredLabelOf(addon: ProductAddon, fulfilled: boolean, displayErrors: boolean): RequiredLabel {
  const count = Math.max(addon.minimumSkuSelect ?? 0, (addon.minimumTotalQuantity ?? 0) > 0 ? 1 : 0);
  if (!isRequired(addon)) return { state: 'optional', count };
  if (fulfilled) return { state: 'fulfilled', count };
  return { state: displayErrors ? 'incompleteError' : 'incomplete', count };
}

/** The sections in the order of the list: each one is followed by those nested under its chosen rows. */
export function buildSections(sources: SectionSources): AddonSection[] {
  const { addons, value, mainIdentifierUuid, displayErrors } = sources;
  // Choices nested under a deselected entry stay in the list, but do not count.
  const parents = new Set([
    mainIdentifierUuid,
    ...chosenUnits(value, mainIdentifierUuid).map(({ identifierUuid }) => identifierUuid),
  ]);
  // A nested section is shown once, under the first unit that has it.
  const sections = new Map<number | null, AddonSection>();

  function createSection({ addon, ...place }: Place, following?: ProductAddon) {
    if (sections.has(addon.id)) return;
    const { addons: products, ...fields } = addon;
    if (addon.meta?.sectionHeader) {
      const { title, detailsPlainText: description } = products?.[0] ?? {};
      const { parentIdentifierUuid } = place;
      const state = { required: isRequired(following), isComplete: true, error: false };
      sections.set(addon.id, {
        id: addon.id,
        parentIdentifierUuid,
        title,
        description,
        ...state,
        options: [],
      });
      return;
    }

    const ofAllUnits = value.filter(({ productAddonId }) => productAddonId === addon.id);
    const own = ofAllUnits.filter((entry) => entry.parentIdentifierUuid === place.parentIdentifierUuid);
    const rows = optionsOf(addon, place.parentIdentifierUuid, own, sources);
    const options = rows.map(({ row }) => row);
    const fulfilled = isFulfilled(
      addon,
      options.filter(({ quantity }) => quantity > 0),
    );
    const complete = isComplete(
      addon,
      ofAllUnits.filter((entry) => entry.quantity > 0 && parents.has(entry.parentIdentifierUuid)),
    );
    sections.set(addon.id, {
      ...fields,
      ...place,
      type: selectionType(addon),
      title: textOf(addon.meta?.addonHeader?.title),
      description: textOf(addon.meta?.addonHeader?.description),
      required: isRequired(addon),
      requiredLabel: requiredLabelOf(addon, fulfilled, displayErrors),
      isComplete: complete,
      error: displayErrors && !(fulfilled && complete),
      options,
    });

    for (const { row, product } of rows) {
      const [firstUnit] = row.identifierUuids;
      if (!row.quantity || !firstUnit) continue;
      const parentTitle = addon.isEntangle ? `${row.name}${row.quantity > 1 ? ' 1' : ''}` : undefined;
      for (const nested of product.productAddons ?? []) {
        createSection({ addon: nested, parentIdentifierUuid: firstUnit, parentTitle }, following);
      }
    }
  }

  for (const [index, addon] of addons.entries()) {
    createSection({ addon, parentIdentifierUuid: mainIdentifierUuid }, addons[index + 1]);
  }
  return [...sections.values()];
}
