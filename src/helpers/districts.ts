import type { MetaDefinition } from '@/core/records';

/** The definition whose values are the districts that a customer can prefer. */
export const findDistrictDefinition = (definitions: readonly MetaDefinition[]) =>
  definitions.find(
    ({ metaModelName, fieldKey }) => metaModelName === 'user' && fieldKey === 'user_prefer_district',
  );
