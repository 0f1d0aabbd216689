import type { LocalisedText, ProductAddon } from '@/core/records';
import { getLocalisedText } from '@/helpers/localised';
import { type AddonValueEntry, getSelectedUnits } from '../addon-value';
import { type AddonStock, buildOptions } from './addon-options';
import { isComplete, isFulfilled, isRequired, selectionType } from './section-rules';
import type { AddonSection, RequiredLabel } from './types';

export interface SectionSources extends AddonStock {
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
 * Returns an empty string for a blank text, so that nothing is shown. Returns undefined for a missing text,
 * so that the default title is shown.
 */
const getHeaderText = (text?: LocalisedText | null) => {
  const localisedText = getLocalisedText(text);
  const isBlank = text === '' || Object.values(text ?? {}).includes('');
  return localisedText || (isBlank ? '' : undefined);
};

function getRequiredLabel(
  addon: ProductAddon,
  isSectionFulfilled: boolean,
  displayErrors: boolean,
): RequiredLabel {
  const count = Math.max(addon.minimumSkuSelect ?? 0, (addon.minimumTotalQuantity ?? 0) > 0 ? 1 : 0);
  if (!isRequired(addon)) return { state: 'optional', count };
  if (isSectionFulfilled) return { state: 'fulfilled', count };
  return { state: displayErrors ? 'incompleteError' : 'incomplete', count };
}

/**
 * Builds the sections in display order. Each section is followed by those nested under its selected options.
 */
export function buildSections(sources: SectionSources): AddonSection[] {
  const { addons, value, mainIdentifierUuid, displayErrors } = sources;
  // Ignore entries whose parent is deselected. They are kept only to restore them if the parent is selected
  // again.
  const parentUuids = new Set([
    mainIdentifierUuid,
    ...getSelectedUnits(value, mainIdentifierUuid).map(({ identifierUuid }) => identifierUuid),
  ]);
  // Keyed by section ID, to show a nested section only once even if several selected options contain it.
  const sections = new Map<number | null, AddonSection>();

  function addSection({ addon, ...parentFields }: SectionDefinition, nextAddon?: ProductAddon) {
    if (sections.has(addon.id)) return;
    const { addons: products, ...fields } = addon;
    if (addon.meta?.sectionHeader) {
      const { title, detailsPlainText: description } = products?.[0] ?? {};
      const { parentIdentifierUuid } = parentFields;
      const state = { required: isRequired(nextAddon), isComplete: true, error: false };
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

    const sectionEntries = value.filter(({ productAddonId }) => productAddonId === addon.id);
    const parentEntries = sectionEntries.filter(
      (entry) => entry.parentIdentifierUuid === parentFields.parentIdentifierUuid,
    );
    const rows = buildOptions(addon, parentFields.parentIdentifierUuid, parentEntries, sources);
    const options = rows.map(({ row }) => row);
    const isSectionFulfilled = isFulfilled(
      addon,
      options.filter(({ quantity }) => quantity > 0),
    );
    const isSectionComplete = isComplete(
      addon,
      sectionEntries.filter((entry) => entry.quantity > 0 && parentUuids.has(entry.parentIdentifierUuid)),
    );
    sections.set(addon.id, {
      ...fields,
      ...parentFields,
      type: selectionType(addon),
      title: getHeaderText(addon.meta?.addonHeader?.title),
      description: getHeaderText(addon.meta?.addonHeader?.description),
      required: isRequired(addon),
      requiredLabel: getRequiredLabel(addon, isSectionFulfilled, displayErrors),
      isComplete: isSectionComplete,
      error: displayErrors && !(isSectionFulfilled && isSectionComplete),
      options,
    });

    for (const { row, product } of rows) {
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
  return [...sections.values()];
}
