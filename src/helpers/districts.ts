import type { MetaDefinition } from '@/core/records';

/**
 * Finds the definition of the "preferred district" field, which lists all districts that customers can
 * select.
 */
export const findDistrictDefinition = (definitions: readonly MetaDefinition[]) =>
  definitions.find(
    ({ metaModelName, fieldKey }) => metaModelName === 'user' && fieldKey === 'user_prefer_district',
  );
