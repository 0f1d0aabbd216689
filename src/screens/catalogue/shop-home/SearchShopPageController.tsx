import { useEffect, useRef, useState } from 'react';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import type { Cart, Department } from '@/core/records';
import { createThemeConfigReader, SystemSettingService } from '@/core/settings';
import { getCurrentSlotCode } from '@/helpers/ordering-periods';
import { getCategoryGrid, getPills, getRowParams, getTileParams, type Pill } from './category-menus';
import { SearchShopPageView } from './SearchShopPageView';

interface SearchShopPageControllerProps {
  orderMethod: OrderMethod;
  departments: readonly Department[];
  /** The dine-in table's cart. `undefined` until it has loaded. */
  cart?: Cart;
  shopPageRefreshing: boolean;
  onDepartmentsRefresh: () => void;
  onDineInCartRefresh: () => void;
  onViewDineInOrderPlaced: () => void;
}

const getThemeOption = createThemeConfigReader('screens.search');

/**
 * Delay before the accordion closes after the customer has selected a category. By then, the product list
 * covers the accordion.
 */
const ACCORDION_CLOSING_DELAY_MS = 500;

/** Renders the shop's landing page, with category menus and content in the theme's order. */
export function SearchShopPageController(props: SearchShopPageControllerProps) {
  const { orderMethod, departments, shopPageRefreshing } = props;
  const navigator = useNavigator();
  const isFocused = useIsFocused();
  const [refreshing, setRefreshing] = useState(false);
  useEffect(() => setRefreshing(shopPageRefreshing), [shopPageRefreshing]);
  const [dineInBannerVisible, setDineInBannerVisible] = useState(true);
  const [selectedPillKey, setSelectedPillKey] = useState<string>();
  const [selectedDepartmentId, setSelectedDepartmentId] = useState<number>();
  const closingTimerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closingTimerRef.current), []);

  function selectPill(pill?: Pill) {
    clearTimeout(closingTimerRef.current);
    setSelectedPillKey(pill?.key);
    setSelectedDepartmentId(pill?.department.id);
  }

  const topLevelCode =
    orderMethod.topLevelCategoryCode ||
    OrderMethodService.resolveTopLevelCategory(
      orderMethod.store.code,
      getThemeOption('topLevelCategoryCode'),
    );
  const pills = getPills(departments, topLevelCode);
  const categoryGrid = getCategoryGrid({
    departments,
    topLevelCode,
    selectedDepartmentId,
    slotCode: getCurrentSlotCode(),
  });

  return (
    <SearchShopPageView
      sequence={getThemeOption<string[]>('contentSequence', ['categoryAccordionMenu', 'contentGroups'])}
      contentGroup={SystemSettingService.getContentGroupCode('screens.search', 'mobile_shop_page')}
      isFocused={isFocused}
      refreshing={refreshing}
      onRefresh={() => {
        setRefreshing(true);
        props.onDepartmentsRefresh();
        props.onDineInCartRefresh();
      }}
      onRefreshComplete={() => setRefreshing(false)}
      dineIn={
        orderMethod.commerceType === 'dineIn'
          ? {
              visible: dineInBannerVisible,
              dineInCartConsumer: props.cart?.consumer,
              onRequestClose: () => setDineInBannerVisible(false),
              onViewDineInOrderPlaced: props.onViewDineInOrderPlaced,
            }
          : undefined
      }
      accordion={{
        pills,
        selectedPill: pills.find(({ key }) => key === selectedPillKey),
        onRootChange: selectPill,
        onSearchByCategory(departmentCode, categoryCode) {
          navigator.navigate('Products', getRowParams(departments, departmentCode, categoryCode));
          clearTimeout(closingTimerRef.current);
          closingTimerRef.current = setTimeout(() => selectPill(), ACCORDION_CLOSING_DELAY_MS);
        },
      }}
      grid={{
        ...categoryGrid,
        tabs: departments.length > 1 && !topLevelCode ? departments : [],
        showCategoryLabel: getThemeOption('showCategoryLabel', false),
        ratio: SystemSettingService.getThemeConfig(
          'ratioSearchCategoryMenuThumbnail',
          SystemSettingService.getThemeConfig('ratioThumbnail', '41:36'),
        ),
        onDepartmentChange: ({ id }) => setSelectedDepartmentId(id),
        onCategoryPress: (category) =>
          navigator.navigate('Products', getTileParams(category, categoryGrid.department)),
      }}
    />
  );
}
