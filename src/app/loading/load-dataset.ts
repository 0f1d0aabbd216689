import type { RequestScope } from '@/api/scope';
import * as types from '@/core/action-types';
import type { ApiError } from '@/core/api-error';
import { type RootState, stateStore } from '@/core/store';
import type { ChecksumsState } from '@/core/store/checksums';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';
import { DATASETS } from '@/services/system/datasets';

/** The checksums of the stored datasets. Each key is a dataset's name followed by "Value". */
export type Checksums = ChecksumsState['cacheChecksum'];

type DatasetName = Exclude<keyof typeof DATASETS, 'categories'>;

interface DatasetOptions {
  /** Returns a truthy value if the Redux store already has the dataset. */
  isLoaded: (state: RootState) => unknown;
  createErrorAction?: (error: ApiError) => types.Action;
}

const DATASET_OPTIONS: Record<DatasetName, DatasetOptions> = {
  systemSettings: {
    isLoaded: ({ systemSetting }) => systemSetting.systemSettings.length && systemSetting.updatedAt,
    createErrorAction: (error) => ({ type: types.FETCH_SYSTEM_SETTINGS_ERROR, error }),
  },
  countries: {
    isLoaded: ({ country }) => country.countries.length,
    createErrorAction: (error) => ({ type: types.FETCH_COUNTRIES_ERROR, error }),
  },
  stores: {
    // Always fetch the stores, because their opening hours are only valid for one day.
    isLoaded: () => false,
    createErrorAction: (error) => ({ type: types.FETCH_STORES_ERROR, error }),
  },
  departments: {
    isLoaded: ({ department }) => department.departments.length && department.updatedAt,
    createErrorAction: (errors) => ({ type: types.DEPARTMENT_CATEGORY_ERROR, errors }),
  },
  brands: {
    isLoaded: ({ brand }) => brand.brands.length && brand.updatedAt,
    createErrorAction: (error) => ({ type: types.BRANDS_ERROR, error }),
  },
  metaDefinitions: {
    isLoaded: ({ metaDefinitions }) => metaDefinitions.metaDefinitions.length && metaDefinitions.updatedAt,
    createErrorAction: (error) => ({ type: types.META_DEFINITIONS_ERROR, error }),
  },
  currencies: {
    isLoaded: ({ currencies }) => currencies.currencies.length && currencies.updatedAt,
    createErrorAction: (error) => ({ type: types.CURRENCIES_ERROR, error }),
  },
  commerceChannels: {
    isLoaded: ({ commerceChannels }) =>
      commerceChannels.commerceChannels.length && commerceChannels.updatedAt,
  },
};

/** Registers all datasets, so that a changed checksum in a response triggers a refresh. */
export function registerDatasets(storedChecksums: Checksums) {
  for (const [key, fn] of Object.entries(DATASETS)) {
    // Register the departments without their stored checksum. An outdated checksum would trigger the
    // departments request before the stores and the cart have loaded, and the request's menu filters depend
    // on them.
    const checksum = fn === DATASETS.departments ? null : storedChecksums[`${key}Value`];
    CacheChecksumService.register({ key, fn, value: checksum });
  }
}

/**
 * Fetches a dataset, unless the Redux store has it and the server's checksums would reveal a change. If the
 * request fails, returns the failure and keeps the existing data.
 */
export async function loadDataset(
  name: DatasetName,
  storedChecksums: Checksums,
  scope?: RequestScope,
): Promise<ApiError | undefined> {
  const { createErrorAction, isLoaded } = DATASET_OPTIONS[name];
  const hasServerChecksum = CacheChecksumService.hasServerChecksum(storedChecksums[`${name}Value`]);
  if (hasServerChecksum && isLoaded(stateStore.getState())) return;
  try {
    await CacheChecksumService.refresh(`${name}Value`, undefined, scope);
  } catch (failure) {
    // Ignore cancelled requests, which fail with `undefined`.
    if (!failure) return;
    // Mark the dataset as outdated, so that the next response triggers a refetch. Otherwise, a checksum from
    // an earlier response could make the missing data look up to date.
    CacheChecksumService.cleanup([name]);
    if (createErrorAction) stateStore.dispatch(createErrorAction(failure as ApiError));
    return failure as ApiError;
  }
}
