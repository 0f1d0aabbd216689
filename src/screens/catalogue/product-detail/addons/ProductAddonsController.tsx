import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import type { OrderMethod } from '@/core/order-method';
import type { ProductAddon, Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { defaultRankCode } from '@/helpers/customer-rank';
import type { AddonValueEntry } from '../addon-value';
import { failedChecksOf } from '../failed-checks';
import { buildSections, type SectionSources } from './build-sections';
import { type ProductAddonsHandle, ProductAddonsView } from './ProductAddonsView';
import type { RowChange } from './types';
import { applyDefaults, applyRowChange } from './value-changes';

type Touched = readonly (number | null)[];

export interface ProductAddonsControllerProps extends Pick<ScrollViewProps, 'onContentSizeChange'> {
  addons: readonly ProductAddon[];
  /** How many sections the product announces. */
  numAddons: number;
  skus: readonly Sku[];
  value: readonly AddonValueEntry[];
  onChange: (value: readonly AddonValueEntry[]) => void;
  /** The sections that the customer or a default selection has changed. */
  touched: Touched;
  onTouch: (update: (touched: Touched) => Touched) => void;
  onValidate: (isValid: boolean) => void;
  displayErrors: boolean;
  /** Each new value brings the first incomplete section into view again. */
  errorsRequest?: unknown;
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

const touching = (ids: Touched) => (touched: Touched) => [...new Set([...touched, ...ids])];

/** The scrolling body of the product page: header content, add-on sections, footer content. */
export function ProductAddonsController(props: ProductAddonsControllerProps) {
  const { skus, value, touched, loading, displayErrors, numAddons, orderMethod, storeMenuCodes } = props;
  const invalidSkuIds = useMemo(
    () =>
      new Set(
        skus.filter((sku) => failedChecksOf(sku, orderMethod, storeMenuCodes).length).map(({ id }) => id),
      ),
    [skus, orderMethod, storeMenuCodes],
  );
  const sources: SectionSources = {
    ...props,
    invalidSkuIds,
    rankCode: props.isLoggedIn ? props.customerRankCode : defaultRankCode(),
  };
  const announced = buildSections(sources);
  // An optional section without rows would be a bare title.
  const sections = announced.filter(({ type, options, required }) => !type || required || options.length);

  const list = useRef<ProductAddonsHandle>(null);
  const [headerHeight, setHeaderHeight] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list must not move while the customer corrects the errors
  useEffect(() => {
    const first = sections.findIndex(({ error }) => error);
    if (first >= 0) list.current?.scrollToSection(first);
  }, [displayErrors, props.errorsRequest, headerHeight]);

  // A product whose announced sections are missing cannot be bought.
  const isValid = announced.length ? sections.every(({ isComplete }) => isComplete) : numAddons === 0;
  const { onValidate } = props;
  useEffect(() => onValidate(isValid), [onValidate, isValid]);

  useEffect(() => {
    if (loading || props.defaultSelectDisabled) return;
    const { value: next, defaulted } = applyDefaults(value, sections, touched);
    if (!defaulted.length) return;
    props.onTouch(touching(defaulted));
    props.onChange(next);
  });

  const latest = useRef({ ...props, ...sources });
  latest.current = { ...props, ...sources };
  const onItemChange = useCallback((change: RowChange) => {
    const now = latest.current;
    // A second change may come before the page has rendered the first.
    now.value = applyRowChange(now.value, buildSections(now), change);
    now.onTouch(touching([change.sectionId]));
    now.onChange(now.value);
  }, []);

  return (
    <ProductAddonsView
      ref={list}
      sections={sections}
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
