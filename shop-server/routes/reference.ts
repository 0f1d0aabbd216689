/*
 * Serves the shop's lookup data: settings, channels, currencies, departments, categories, brands,
 * colours, sizes, countries and areas. Handlers for lists select records and pass them to
 * paginate, some with a function that turns a record into JSON. The lists of departments,
 * categories, brands, colours and sizes depend on the catalogue: getMatchingSkus finds the SKUs
 * that fit the request, their codes or ids go into a set, and the seed list is filtered by that
 * set. This keeps seed order and removes duplicates. Nothing here changes the shop's state.
 */
import { buildAreaTree, getZip } from '../seed/areas';
import { countries, toCountryJson } from '../seed/countries';
import { currencies, toChannelJson } from '../seed/reference';
import { getValueType } from '../seed/settings';
import {
  allCategories,
  brands,
  type Category,
  colours,
  type Department,
  departments,
  getCategoryPath,
  sizes,
} from '../seed/taxonomy';
import { paginate } from '../wire/paginate';
import { getPictureUrl, toPictureJson } from '../wire/pictures';
import type { Routes } from '../wire/routing';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { RawValue } from '../wire/text';
import { getMatchingSkus, hasProductFilters } from './search';

/**
 * Accepts a category or a department, since both carry these two fields. A record without slot
 * codes gets an empty list, so the JSON field is present either way.
 */
const toMetaJson = ({
  picture: name,
  firstPrioritySlotCode,
}: {
  picture: string;
  firstPrioritySlotCode?: string[];
}) => ({
  thumbnail: { default: getPictureUrl(name, 'mobileThumbMedium') },
  firstPrioritySlotCode: firstPrioritySlotCode ?? [],
});

/**
 * Calls itself for the children, so one category brings its whole subtree with it. The recursion
 * ends at categories whose children list is empty.
 */
const toCategoryJson = (category: Category): object => ({
  id: category.id,
  code: category.code,
  name: category.name,
  image: toPictureJson(category.picture),
  meta: toMetaJson(category),
  children: category.children.map(toCategoryJson),
});

const toDepartmentJson = (department: Department) => ({
  id: department.id,
  code: department.code,
  name: department.name,
  image: toPictureJson(department.picture),
  meta: toMetaJson(department),
  categories: department.categories.map(toCategoryJson),
});

/**
 * Lists only departments that have at least one matching SKU. A department without any is left
 * out, even if it exists in the seed data.
 */
function getDepartments(req: ShopRequest) {
  const departmentCodes = new Set(
    getMatchingSkus(req).map(({ productId }) => req.shop.index.productById.get(productId)?.department),
  );
  return departments.filter(({ code }) => departmentCodes.has(code));
}

/**
 * These parameters choose a level of the tree, so getCategories doesn't count them as product
 * filters. Once another filter is present, department_code_eq narrows the SKUs like any other
 * filter.
 */
const categoryTreeParams = ['department_code_eq', 'parent_code_eq'];

/**
 * Returns the direct subcategories of the requested department or category. If the request names neither or
 * has other filters, returns all categories that contain a matching product.
 */
function getCategories(req: ShopRequest) {
  const [departmentCode, parentCode] = categoryTreeParams.map((key) => req.getParam(key));
  const categories = allCategories;
  // The parent category wins if the request names both. An unknown code gives an empty list, not
  // an error.
  if (!hasProductFilters(req, categoryTreeParams) && (departmentCode || parentCode)) {
    return parentCode
      ? (categories.find(({ code }) => code === parentCode)?.children ?? [])
      : (departments.find(({ code }) => code === departmentCode)?.categories ?? []);
  }
  // Adds every code on the category path, not just the product's own category, so that ancestors
  // of a matching category are listed too.
  const categoryCodes = new Set(
    getMatchingSkus(req).flatMap(({ productId }) =>
      getCategoryPath(req.shop.index.productById.get(productId)?.category ?? ''),
    ),
  );
  return categories.filter(({ code }) => categoryCodes.has(code));
}

/**
 * Filters brands, colours or sizes by the codes in the `code_eq` parameter. In requests for products, this
 * parameter contains SKU codes instead.
 */
const filterByCode = (req: ShopRequest, records: { code: string }[]) => {
  // Without codes the records pass through unchanged, so leaving out the parameter means no
  // restriction.
  const codes = req.getParams('code_eq');
  return codes.length ? records.filter(({ code }) => codes.includes(code)) : records;
};

/**
 * Here code_eq holds brand, colour or size codes. If it weren't ignored, getMatchingSkus would
 * compare these with SKU codes, and would also drop the limit to the channel's departments.
 */
const getSkusIgnoringCodeParam = (req: ShopRequest) => getMatchingSkus(req, { ignoredParams: ['code_eq'] });

function getBrands(req: ShopRequest) {
  // Without product filters, this skips the catalogue and can list brands that have no SKU. Menu
  // filters don't count here, so a request with only those takes this path too.
  if (!hasProductFilters(req)) return filterByCode(req, brands);
  const brandIds = new Set(
    getSkusIgnoringCodeParam(req).flatMap(({ productId }) =>
      req.shop.index.productById.get(productId)?.brands.map(({ id }) => id),
    ),
  );
  return filterByCode(
    req,
    brands.filter(({ id }) => brandIds.has(id)),
  );
}

function getColours(req: ShopRequest) {
  const { colorOptionById } = req.shop.index;
  // A SKU only refers to a colour option, so the colour code has to be looked up through the
  // index.
  const colourCodes = new Set(
    getSkusIgnoringCodeParam(req).map(({ colorOptionId }) => colorOptionById.get(colorOptionId)?.code),
  );
  return filterByCode(
    req,
    colours.filter(({ code }) => colourCodes.has(code)),
  );
}

function getSizes(req: ShopRequest) {
  // Unlike brands, sizes go through the SKUs even without filters, so a size that no matching SKU
  // has is left out.
  const sizeCodes = new Set(getSkusIgnoringCodeParam(req).map(({ sizeCode }) => sizeCode));
  return filterByCode(
    req,
    sizes.filter(({ code }) => sizeCodes.has(code)),
  );
}

export const referenceRoutes: Routes = {
  'GET system_settings': (req) =>
    paginate(
      req,
      'systemSettings',
      req.shop.settings,
      ({ name, value }) => ({ name, value: new RawValue(value), valueType: getValueType(value) }),
      { pageSize: 40 },
    ),
  'GET commerce_channels/by_code/:code': (req) => ({
    commerceChannel: toChannelJson(
      ensureFound(req.shop.channels.find(({ code }) => code === req.pathParams.code)),
    ),
  }),
  'GET currencies': (req) => paginate(req, 'currencies', currencies),
  'GET meta_definitions': (req) => {
    // A missing list and an empty list both select all definitions.
    const modelNames = req.getListParam('meta_model_names');
    return paginate(
      req,
      'metaDefinitions',
      req.shop.metaDefinitions.filter(
        ({ metaModelName }) => !modelNames?.length || modelNames.includes(metaModelName),
      ),
    );
  },
  'GET departments': (req) => paginate(req, 'departments', getDepartments(req), toDepartmentJson),
  'GET categories': (req) => paginate(req, 'categories', getCategories(req), toCategoryJson),
  'GET brands': (req) => paginate(req, 'brands', getBrands(req)),
  'GET color_masters': (req) =>
    paginate(req, 'colorMasters', getColours(req), (colour) => ({
      ...colour,
      image: toPictureJson(`swatch-${colour.code}`),
    })),
  'GET size_masters': (req) => paginate(req, 'sizeMasters', getSizes(req)),
  'GET addresses/countries': (req) => {
    // Without codes, all countries are returned. Otherwise only those whose alpha2 code is in the
    // list remain.
    const codes = req.getParams('iso_3166_eq');
    return paginate(
      req,
      'countries',
      countries.filter(({ alpha2 }) => !codes.length || codes.includes(alpha2)),
      toCountryJson,
    );
  },
  'GET addresses/countries/:code/states_cities_districts': (req) => ({
    states: buildAreaTree(req.pathParams.code ?? ''),
  }),
  'GET addresses/countries/:code/resolve/zip': (req) => ({
    zip: new RawValue(getZip(req.pathParams.code ?? '', req.getParam('state'), req.getParam('city'))),
  }),
};
