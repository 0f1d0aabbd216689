import type { LocalisedText, ProductAddon } from '@/core/records';
import { getLocalisedText } from '@/helpers/localised';
import { type AddonValueEntry, getSelectedUnits } from '../addon-value';
import { type AddonStock, buildOptions } from './addon-options';
import { isRequired, isSelectionComplete, meetsMinimumQuantities, selectionType } from './section-rules';
import type { AddonSection, RequiredLabel } from './types';

export interface SectionInputs extends AddonStock {
  addons: readonly ProductAddon[];
  value: readonly AddonValueEntry[];
  mainIdentifierUuid: string;
  displayErrors: boolean;
}

interface SectionDefinition {
  addon: ProductAddon;
  parentIdentifierUuid: string;
  parentTitle?: string;
}

/**
 * Returns the localised text, or an empty string if the shop has left it blank. If the text is missing,
 * returns `undefined`, so that the section header shows its default title.
 */
const getHeaderText = (text?: LocalisedText | null) => {
  const localisedText = getLocalisedText(text);
  const isBlank = text === '' || Object.values(text ?? {}).includes('');
  return localisedText || (isBlank ? '' : undefined);
};

function getRequiredLabel(
  addon: ProductAddon,
  areMinimumsMet: boolean,
  displayErrors: boolean,
): RequiredLabel {
  const requiredCount = Math.max(addon.minimumSkuSelect ?? 0, (addon.minimumTotalQuantity ?? 0) > 0 ? 1 : 0);
  if (!isRequired(addon)) return { state: 'optional', count: requiredCount };
  if (areMinimumsMet) return { state: 'fulfilled', count: requiredCount };
  return { state: displayErrors ? 'incompleteError' : 'incomplete', count: requiredCount };
}

/**
 * Builds the visible sections in display order. Each section is followed by the sections that are nested under
 * its selected options.
 */
export function buildSections(inputs: SectionInputs): AddonSection[] {
  const { addons, value, mainIdentifierUuid, displayErrors } = inputs;
  // Ignore entries whose parent is deselected. They stay in `value` only to be restored if the parent is
  // selected again.
  const selectedParentUuids = new Set([
    mainIdentifierUuid,
    ...getSelectedUnits(value, mainIdentifierUuid).map(({ identifierUuid }) => identifierUuid),
  ]);
  // Keyed by section ID, to show a nested section only once even if several selected options contain it.
  const sectionsById = new Map<number | null, AddonSection>();

  function addSection({ addon, ...parentFields }: SectionDefinition, nextAddon?: ProductAddon) {
    if (sectionsById.has(addon.id)) return;
    const { addons: products, ...fields } = addon;
    if (addon.meta?.sectionHeader) {
      const { title, detailsPlainText: description } = products?.[0] ?? {};
      const { parentIdentifierUuid } = parentFields;
      const titleSectionFields = { required: isRequired(nextAddon), isComplete: true, error: false };
      sectionsById.set(addon.id, {
        id: addon.id,
        parentIdentifierUuid,
        title,
        description,
        ...titleSectionFields,
        options: [],
      });
      return;
    }

    const sectionEntries = value.filter(({ productAddonId }) => productAddonId === addon.id);
    const entriesOfParent = sectionEntries.filter(
      (entry) => entry.parentIdentifierUuid === parentFields.parentIdentifierUuid,
    );
    const optionRows = buildOptions(addon, parentFields.parentIdentifierUuid, entriesOfParent, inputs);
    const options = optionRows.map(({ row }) => row);
    const areMinimumsMet = meetsMinimumQuantities(
      addon,
      options.filter(({ quantity }) => quantity > 0),
    );
    const isSectionComplete = isSelectionComplete(
      addon,
      sectionEntries.filter(
        (entry) => entry.quantity > 0 && selectedParentUuids.has(entry.parentIdentifierUuid),
      ),
    );
    sectionsById.set(addon.id, {
      ...fields,
      ...parentFields,
      type: selectionType(addon),
      title: getHeaderText(addon.meta?.addonHeader?.title),
      description: getHeaderText(addon.meta?.addonHeader?.description),
      required: isRequired(addon),
      requiredLabel: getRequiredLabel(addon, areMinimumsMet, displayErrors),
      isComplete: isSectionComplete,
      error: displayErrors && !(areMinimumsMet && isSectionComplete),
      options,
    });

    for (const { row, product } of optionRows) {
      const [firstUnitUuid] = row.identifierUuids;
      if (!row.quantity || !firstUnitUuid) continue;
      const parentTitle = addon.isEntangle ? `${row.name}${row.quantity > 1 ? ' 1' : ''}` : undefined;
      for (const nestedAddon of product.productAddons ?? []) {
        addSection({ addon: nestedAddon, parentIdentifierUuid: firstUnitUuid, parentTitle }, nextAddon);
      }
    }
  }

  for (const [index, addon] of addons.entries()) {
    addSection({ addon, parentIdentifierUuid: mainIdentifierUuid }, addons[index + 1]);
  }
  // Omit optional sections that have no options. They would consist only of a title.
  return [...sectionsById.values()].filter(
    ({ type, options, required }) => !type || required || options.length,
  );
}
