import type { RequestScope } from '@/api/scope';
import * as types from '@/core/action-types';
import type { ApiError } from '@/core/api-error';
import { type RootState, stateStore } from '@/core/store';
import type { ChecksumsState } from '@/core/store/checksums';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';
import { DATASETS } from '@/services/system/datasets';

/** The stored checksums, keyed by dataset name plus "Value". */
export type Checksums = ChecksumsState['cacheChecksum'];

type SetName = Exclude<keyof typeof DATASETS, 'categories'>;

interface StartSet {
  /** Whether the store already has the dataset. */
  isHeld: (state: RootState) => unknown;
  failed?: (error: ApiError) => types.Action;
}

const SETS: Record<SetName, StartSet> = {
  systemSettings: {
    isHeld: ({ systemSetting }) => systemSetting.systemSettings.length && systemSetting.updatedAt,
    failed: (error) => ({ type: types.FETCH_SYSTEM_SETTINGS_ERROR, error }),
  },
  countries: {
    isHeld: ({ country }) => country.countries.length,
    failed: (error) => ({ type: types.FETCH_COUNTRIES_ERROR, error }),
  },
  stores: {
    // Always fetched, since opening hours are for one day.
    isHeld: () => false,
    failed: (error) => ({ type: types.FETCH_STORES_ERROR, error }),
  },
  departments: {
    isHeld: ({ department }) => department.departments.length && department.updatedAt,
    failed: (errors) => ({ type: types.DEPARTMENT_CATEGORY_ERROR, errors }),
  },
  brands: {
    isHeld: ({ brand }) => brand.brands.length && brand.updatedAt,
    failed: (error) => ({ type: types.BRANDS_ERROR, error }),
  },
  metaDefinitions: {
    isHeld: ({ metaDefinitions }) => metaDefinitions.metaDefinitions.length && metaDefinitions.updatedAt,
    failed: (error) => ({ type: types.META_DEFINITIONS_ERROR, error }),
  },
  currencies: {
    isHeld: ({ currencies }) => currencies.currencies.length && currencies.updatedAt,
    failed: (error) => ({ type: types.CURRENCIES_ERROR, error }),
  },
  commerceChannels: {
    isHeld: ({ commerceChannels }) => commerceChannels.commerceChannels.length && commerceChannels.updatedAt,
  },
};

/** Registers every dataset, so that the checksums of replies keep it up to date. */
export function registerSets(restored: Checksums) {
  for (const [key, fn] of Object.entries(DATASETS)) {
    // Departments are not kept between runs, and an old checksum would have them fetched too early.
    const value = fn === DATASETS.departments ? null : restored[`${key}Value`];
    CacheChecksumService.register({ key, fn, value });
  }
}

/** Fetches a dataset unless it was restored. After a failure, which it resolves with, the stored data stays in use. */
export async function loadSet(
  name: SetName,
  restored: Checksums,
  run?: RequestScope,
): Promise<ApiError | undefined> {
  const { failed, isHeld } = SETS[name];
  if (restored[`${name}Value`] && isHeld(stateStore.getState())) return;
  try {
    await CacheChecksumService.refresh(`${name}Value`, undefined, run);
  } catch (failure) {
    // A cancelled run is not a failure.
    if (!failure) return;
    // An earlier reply may have left its checksum, and the set would then never count as out of date.
    CacheChecksumService.cleanup([name]);
    if (failed) stateStore.dispatch(failed(failure as ApiError));
    return failure as ApiError;
  }
}
