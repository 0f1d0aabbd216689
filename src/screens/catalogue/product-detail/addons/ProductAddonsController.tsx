import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import type { OrderMethod } from '@/core/order-method';
import type { ProductAddon, Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { getDefaultRankCode } from '@/helpers/customer-rank';
import { useLatest } from '@/platform/use-latest';
import type { AddonValueEntry } from '../addon-value';
import { getFailedChecks } from '../failed-checks';
import { buildSections, type SectionInputs } from './build-sections';
import { type ProductAddonsHandle, ProductAddonsView } from './ProductAddonsView';
import type { RowChange } from './types';
import { applyDefaults, applyRowChange } from './value-changes';

type SectionIds = readonly (number | null)[];

export interface ProductAddonsControllerProps extends Pick<ScrollViewProps, 'onContentSizeChange'> {
  addons: readonly ProductAddon[];
  /** The expected number of add-on sections, which is available before the sections have loaded. */
  numAddons: number;
  skus: readonly Sku[];
  value: readonly AddonValueEntry[];
  onChange: (value: readonly AddonValueEntry[]) => void;
  /** IDs of the sections that the customer or a default selection has changed. */
  touched: SectionIds;
  onTouch: (update: (touched: SectionIds) => SectionIds) => void;
  onValidate: (isValid: boolean) => void;
  displayErrors: boolean;
  /** Whenever this value changes, the page scrolls to the first section with an error. */
  scrollTrigger?: unknown;
  loading: boolean;
  mainIdentifierUuid: string;
  getAddonAvailableQuantity: (skuId: number) => number;
  defaultSelectDisabled: boolean;
  isLoggedIn: boolean;
  customerRankCode: string;
  orderMethod: OrderMethod;
  storeMenuCodes: readonly string[];
  header: ReactNode;
  footer: ReactNode;
}

const hasStickyHeaders = () =>
  SystemSettingService.getThemeConfig('screens.pdp.addonsList.stickySectionHeadersEnabled', false) ||
  SystemSettingService.getThemeConfig('screens.productDetail.addonsList.stickySectionHeadersEnabled', true);

const addSectionIds = (ids: SectionIds) => (touched: SectionIds) => [...new Set([...touched, ...ids])];

/** Renders the scrollable part of the product page: the header, the add-on sections and the footer. */
export function ProductAddonsController(props: ProductAddonsControllerProps) {
  const { skus, value, touched, loading, displayErrors, numAddons, orderMethod, storeMenuCodes } = props;
  const invalidSkuIds = useMemo(
    () =>
      new Set(
        skus.filter((sku) => getFailedChecks(sku, orderMethod, storeMenuCodes).length).map(({ id }) => id),
      ),
    [skus, orderMethod, storeMenuCodes],
  );
  const sectionInputs: SectionInputs = {
    ...props,
    invalidSkuIds,
    rankCode: props.isLoggedIn ? props.customerRankCode : getDefaultRankCode(),
  };
  const allSections = buildSections(sectionInputs);
  // Hide optional sections that have no options. They would consist only of a title.
  const visibleSections = allSections.filter(
    ({ type, options, required }) => !type || required || options.length,
  );

  const listRef = useRef<ProductAddonsHandle>(null);
  const [headerHeight, setHeaderHeight] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: don't scroll while the customer fixes errors
  useEffect(() => {
    const firstErrorIndex = visibleSections.findIndex(({ error }) => error);
    if (firstErrorIndex >= 0) listRef.current?.scrollToSection(firstErrorIndex);
  }, [displayErrors, props.scrollTrigger, headerHeight]);

  // Treat the selection as invalid until the add-on sections have loaded, so that the customer can't buy the
  // product yet.
  const isValid = allSections.length
    ? visibleSections.every(({ isComplete }) => isComplete)
    : numAddons === 0;
  const { onValidate } = props;
  useEffect(() => onValidate(isValid), [onValidate, isValid]);

  useEffect(() => {
    if (loading || props.defaultSelectDisabled) return;
    const { value: nextValue, changedSectionIds } = applyDefaults(value, visibleSections, touched);
    if (!changedSectionIds.length) return;
    props.onTouch(addSectionIds(changedSectionIds));
    props.onChange(nextValue);
  });

  const latestPropsRef = useLatest({ ...props, ...sectionInputs });
  const onItemChange = useCallback((change: RowChange) => {
    const latestProps = latestPropsRef.current;
    // Update the ref immediately, because the next change may come before the page has re-rendered.
    latestProps.value = applyRowChange(latestProps.value, buildSections(latestProps), change);
    latestProps.onTouch(addSectionIds([change.sectionId]));
    latestProps.onChange(latestProps.value);
  }, []);

  return (
    <ProductAddonsView
      ref={listRef}
      sections={visibleSections}
      numAddons={loading ? numAddons : 0}
      stickySectionHeadersEnabled={hasStickyHeaders()}
      displayErrors={displayErrors}
      header={props.header}
      footer={props.footer}
      onHeaderLayout={setHeaderHeight}
      onItemChange={onItemChange}
      onContentSizeChange={props.onContentSizeChange}
    />
  );
}
