/*
 * Runs `fetchFilterRows` against a local test shop and checks which rows come back, what the
 * category row contains and how a failed request is reported. The departments are fetched once and
 * shared by the tests.
 */
import { fetchDepartmentsAll } from '@/api/endpoints/taxonomy';
import { newRequestScope } from '@/api/scope';
import { SET_API_ENDPOINT } from '@/core/action-types';
import type { Department } from '@/core/records';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../../shop-server/testing';
import { type FilterRow, fetchFilterRows } from './filter-rows';

const shop = setupTestServer();
/**
 * The spy only counts calls; requests still reach the test server.
 */
const fetchSpy = jest.spyOn(globalThis, 'fetch');
let departments: Department[];

// The endpoint is stored first so that the department request goes to the test shop.
beforeAll(async () => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  ({ departments } = await fetchDepartmentsAll());
});
// Drops the calls counted so far, including the department request, so that a test counts only its
// own.
beforeEach(() => fetchSpy.mockClear());

const fetchRows = (filters: object) =>
  fetchFilterRows({ filters, departments, settings: [] }, newRequestScope());
const getOptionNames = ({ data }: FilterRow) => data.map(({ name }) => name);

test('lists all categories of a department without fetching them', async () => {
  // An empty shop code, a department and a sort order are not additional filters, so the
  // categories come from `departments` alone.
  const { rows } = await fetchRows({ shopCode: '', departmentCode: 'wear', sortBy: 'newest' });
  expect(rows.map(({ id }) => id)).toEqual(['categories', 'brands', 'colorMasters', 'sizeMasters']);
  expect(getOptionNames(rows[0]!)).toEqual(['Clothing', 'Accessories']);
  // One request each for brands, colours and sizes.
  expect(fetchSpy).toHaveBeenCalledTimes(3);
});

test('hides the brand filter and empty categories in the product list of a brand', async () => {
  const { brands } = await shop.fetchData('GET brands?page_size=99');
  const { code } = brands.find(({ name }: { name: string }) => name === 'Bobbin Lane');
  // `brandCode` does two things here: it hides the brand row, and as an additional filter it makes
  // the category row ask which categories have matching products.
  const { rows } = await fetchRows({ brandCode: code });
  expect(rows.map(({ id }) => id)).toEqual(['categories', 'colorMasters', 'sizeMasters']);
  expect(getOptionNames(rows[0]!)).toEqual(['Clothing', 'Accessories']);
});

test('returns the other filter rows if one request fails', async () => {
  // Only the brand request fails. The other rows must survive, and its error must be returned as
  // `failure` instead of being thrown.
  await shop.send('PUT /dev/switches', { body: { rules: [{ path: 'brands', status: 500 }] } });
  const { rows, failure } = await fetchRows({ departmentCode: 'wear' });
  expect(rows.map(({ id }) => id)).toEqual(['categories', 'colorMasters', 'sizeMasters']);
  expect(failure).toMatchObject({ generalError: { code: 500 } });
});
