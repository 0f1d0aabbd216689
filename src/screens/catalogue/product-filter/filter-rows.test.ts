import { fetchDepartmentsAll } from '@/api/endpoints/taxonomy';
import { newRequestScope } from '@/api/scope';
import { SET_API_ENDPOINT } from '@/core/action-types';
import type { Department } from '@/core/records';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../../shop-server/testing';
import { type FilterRow, fetchFilterRows } from './filter-rows';

const shop = setupTestServer();
const fetched = jest.spyOn(globalThis, 'fetch');
let departments: Department[];

beforeAll(async () => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  ({ departments } = await fetchDepartmentsAll());
});
beforeEach(() => fetched.mockClear());

const rowsFor = (filters: object) =>
  fetchFilterRows({ filters, departments, settings: [] }, newRequestScope());
const names = ({ data }: FilterRow) => data.map(({ name }) => name);

test('a department offers its whole tree of categories without asking', async () => {
  const { rows } = await rowsFor({ shopCode: '', departmentCode: 'wear', sortBy: 'newest' });
  expect(rows.map(({ id }) => id)).toEqual(['categories', 'brands', 'colorMasters', 'sizeMasters']);
  expect(names(rows[0]!)).toEqual(['Clothing', 'Accessories']);
  expect(fetched).toHaveBeenCalledTimes(3);
});

test("a brand's list offers no brands, and only categories in which the brand has something", async () => {
  const { brands } = await shop.fetchData('GET brands?page_size=99');
  const { code } = brands.find(({ name }: { name: string }) => name === 'Bobbin Lane');
  const { rows } = await rowsFor({ brandCode: code });
  expect(rows.map(({ id }) => id)).toEqual(['categories', 'colorMasters', 'sizeMasters']);
  expect(names(rows[0]!)).toEqual(['Clothing', 'Accessories']);
});

test('a failed request does not hide the other rows', async () => {
  await shop.send('PUT /dev/switches', { body: { rules: [{ path: 'brands', status: 500 }] } });
  const { rows, failure } = await rowsFor({ departmentCode: 'wear' });
  expect(rows.map(({ id }) => id)).toEqual(['categories', 'colorMasters', 'sizeMasters']);
  expect(failure).toMatchObject({ generalError: { code: 500 } });
});
