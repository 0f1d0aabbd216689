import { DEPARTMENT_SELECTED } from '@/core/action-types';
import { getLocaleParam } from '@/core/locale';
import { useRouteParams } from '@/core/navigator';
import { getSetting } from '@/core/settings';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getShopPageUrl } from './page-url';
import { ShopController } from './ShopController';

export function ShopContainer() {
  const dispatch = useAppDispatch();
  const { pageUrl } = useRouteParams<'ShopNextLevel'>();
  const shopCode = useAppSelector((state) => state.shop.code);
  const departmentCode = useAppSelector((state) => state.department.currentDeptCode);
  const settings = useAppSelector(({ systemSetting }) => systemSetting.systemSettings);
  const isLoggedIn = useAppSelector(({ userProfile }) => !!userProfile.user.isLoggedIn);
  const homeUrlTemplate = String(getSetting(settings, 'page.mobile_shop_home_page_url') ?? '');
  return (
    <ShopController
      // Reload the page only when the shop or the link changes, not when the department does.
      key={`${shopCode} ${pageUrl}`}
      pageUrl={getShopPageUrl(pageUrl, homeUrlTemplate, {
        locale: getLocaleParam(),
        shop: shopCode,
        department: departmentCode,
      })}
      isLoggedIn={isLoggedIn}
      selectDepartmentAction={(currentDeptCode) => dispatch({ type: DEPARTMENT_SELECTED, currentDeptCode })}
    />
  );
}
