import { useEffect, useRef, useState } from 'react';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import type { Cart, Department } from '@/core/records';
import { createThemeConfigReader, SystemSettingService } from '@/core/settings';
import { getCurrentSlotCode } from '@/helpers/stock';
import { listOfRow, listOfTile, type Pill, pillsOf, tilesOf } from './category-menus';
import { SearchShopPageView } from './SearchShopPageView';

interface SearchShopPageControllerProps {
  orderMethod: OrderMethod;
  departments: readonly Department[];
  /** The table's cart, once it has been read. */
  cart?: Cart;
  shopPageRefreshing: boolean;
  onDepartmentsRefresh: () => void;
  onDineInCartRefresh: () => void;
  onViewDineInOrderPlaced: () => void;
}

const config = createThemeConfigReader('screens.search');

/** Long enough for the product list to cover the accordion before it closes. */
const ACCORDION_CLOSING_DELAY = 500;

/** The landing page of the shop: category menus and content, in the theme's order. */
export function SearchShopPageController(props: SearchShopPageControllerProps) {
  const { orderMethod, departments, shopPageRefreshing } = props;
  const navigator = useNavigator();
  const isFocused = useIsFocused();
  const [refreshing, setRefreshing] = useState(false);
  useEffect(() => setRefreshing(shopPageRefreshing), [shopPageRefreshing]);
  const [dineInBannerVisible, setDineInBannerVisible] = useState(true);
  const [pillKey, setPillKey] = useState<string>();
  const [selectedDepartmentId, setSelectedDepartmentId] = useState<number>();
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);

  function choosePill(pill?: Pill) {
    clearTimeout(closing.current);
    setPillKey(pill?.key);
    setSelectedDepartmentId(pill?.department.id);
  }

  const topLevelCode =
    orderMethod.topLevelCategoryCode ||
    OrderMethodService.resolveTopLevelCategory(orderMethod.store.code, config('topLevelCategoryCode'));
  const pills = pillsOf(departments, topLevelCode);
  const tiles = tilesOf({ departments, topLevelCode, selectedDepartmentId, slotCode: getCurrentSlotCode() });

  return (
    <SearchShopPageView
      sequence={config<string[]>('contentSequence', ['categoryAccordionMenu', 'contentGroups'])}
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
        chosen: pills.find(({ key }) => key === pillKey),
        onRootChange: choosePill,
        onSearchByCategory(departmentCode, categoryCode) {
          navigator.navigate('Products', listOfRow(departments, departmentCode, categoryCode));
          clearTimeout(closing.current);
          closing.current = setTimeout(() => choosePill(), ACCORDION_CLOSING_DELAY);
        },
      }}
      grid={{
        ...tiles,
        tabs: departments.length > 1 && !topLevelCode ? departments : [],
        showCategoryLabel: config('showCategoryLabel', false),
        ratio: SystemSettingService.getThemeConfig(
          'ratioSearchCategoryMenuThumbnail',
          SystemSettingService.getThemeConfig('ratioThumbnail', '41:36'),
        ),
        onDepartmentChange: ({ id }) => setSelectedDepartmentId(id),
        onCategoryPress: (category) => navigator.navigate('Products', listOfTile(category, tiles.department)),
      }}
    />
  );
}
