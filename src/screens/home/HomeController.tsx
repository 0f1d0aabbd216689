/*
 * Shows the departments and a paged product list that is fetched without any filter. The
 * `siblings` object links the two halves of the data flow: its `load` is the list's page callback,
 * and the view receives the same object to render from. Pressing a department opens the product
 * list, filtered by that department's code.
 */
import { fetchProducts } from '@/api/endpoints/products';
import { useDepartments } from '@/components/departments';
import { usePagedList } from '@/components/paged-list';
import { useSiblingPrices } from '@/components/product-search/use-sibling-prices';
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
