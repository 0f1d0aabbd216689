import type { MetaDefinition } from '@/core/records';

/** Finds the definition that lists the districts from which customers can select their preferred one. */
export const findDistrictDefinition = (definitions: readonly MetaDefinition[]) =>
  definitions.find(
    ({ metaModelName, fieldKey }) => metaModelName === 'user' && fieldKey === 'user_prefer_district',
  );
