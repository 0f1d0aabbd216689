import { fetchProducts } from '@/api/endpoints/products';
import { useDepartments } from '@/components/catalogue/departments';
import { useSiblingPrices } from '@/components/catalogue/product-search/use-sibling-prices';
import { usePagedList } from '@/components/lists/paged-list';
import { useNavigator } from '@/core/navigator';
import { HomeView } from './HomeView';

/** The first that a customer sees: what there is, and the first products. */
export function HomeController() {
  const navigator = useNavigator();
  const { departments } = useDepartments();
  const siblings = useSiblingPrices();
  const list = usePagedList('skus', (scope) => fetchProducts({}, scope), {
    onPage: siblings.load,
  });
  return (
    <HomeView
      departments={departments}
      list={list}
      siblings={siblings}
      onDepartmentPress={({ code, name }) =>
        navigator.navigate('Products', { title: name ?? '', filters: { departmentCode: code } })
      }
    />
  );
}
