import { areaTree, zipOf } from '../seed/areas';
import { countries, countryView } from '../seed/countries';
import { channelView, currencies } from '../seed/reference';
import { valueTypeOf } from '../seed/settings';
import {
  allCategories,
  brands,
  type Category,
  colours,
  type Department,
  departments,
  pathOf,
  sizes,
} from '../seed/taxonomy';
import type { Routes } from '../wire/edge';
import { list } from '../wire/lists';
import { picture, pictureUrl } from '../wire/pictures';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { RawValue } from '../wire/text';
import { isNarrowed, matchingSkus } from './search';

const metaOf = ({
  picture: name,
  firstPrioritySlotCode,
}: {
  picture: string;
  firstPrioritySlotCode?: string[];
}) => ({
  thumbnail: { default: pictureUrl(name, 'mobileThumbMedium') },
  firstPrioritySlotCode: firstPrioritySlotCode ?? [],
});

const categoryView = (category: Category): object => ({
  id: category.id,
  code: category.code,
  name: category.name,
  image: picture(category.picture),
  meta: metaOf(category),
  children: category.children.map(categoryView),
});

const departmentView = (department: Department) => ({
  id: department.id,
  code: department.code,
  name: department.name,
  image: picture(department.picture),
  meta: metaOf(department),
  categories: department.categories.map(categoryView),
});

function departmentsOf(req: ShopRequest) {
  const onSale = new Set(
    matchingSkus(req).map(({ productId }) => req.shop.index.product.get(productId)?.department),
  );
  return departments.filter(({ code }) => onSale.has(code));
}

const classifiers = ['department_code_eq', 'parent_code_eq'];

/** One level of the tree, or, under other filters, whatever holds a fitting product at any level. */
function categoriesOf(req: ShopRequest) {
  const [department, parent] = classifiers.map((key) => req.getParam(key));
  const all = allCategories;
  if (!isNarrowed(req, classifiers) && (department || parent)) {
    return parent
      ? (all.find(({ code }) => code === parent)?.children ?? [])
      : (departments.find(({ code }) => code === department)?.categories ?? []);
  }
  const holding = new Set(
    matchingSkus(req).flatMap(({ productId }) =>
      pathOf(req.shop.index.product.get(productId)?.category ?? ''),
    ),
  );
  return all.filter(({ code }) => holding.has(code));
}

/** Brands, colours and sizes are asked for by their own code, which must not count as a sku's. */
const own = (req: ShopRequest, records: { code: string }[]) => {
  const codes = req.getParams('code_eq');
  return codes.length ? records.filter(({ code }) => codes.includes(code)) : records;
};

const matchingOthers = (req: ShopRequest) => matchingSkus(req, { without: ['code_eq'] });

function brandsOf(req: ShopRequest) {
  if (!isNarrowed(req)) return own(req, brands);
  const used = new Set(
    matchingOthers(req).flatMap(({ productId }) =>
      req.shop.index.product.get(productId)?.brands.map(({ id }) => id),
    ),
  );
  return own(
    req,
    brands.filter(({ id }) => used.has(id)),
  );
}

function coloursOf(req: ShopRequest) {
  const { colorOption } = req.shop.index;
  const used = new Set(matchingOthers(req).map(({ colorOptionId }) => colorOption.get(colorOptionId)?.code));
  return own(
    req,
    colours.filter(({ code }) => used.has(code)),
  );
}

function sizesOf(req: ShopRequest) {
  const used = new Set(matchingOthers(req).map(({ sizeCode }) => sizeCode));
  return own(
    req,
    sizes.filter(({ code }) => used.has(code)),
  );
}

export const referenceRoutes: Routes = {
  'GET system_settings': (req) =>
    list(
      req,
      'systemSettings',
      req.shop.settings,
      ({ name, value }) => ({ name, value: new RawValue(value), valueType: valueTypeOf(value) }),
      { pageSize: 40 },
    ),
  'GET commerce_channels/by_code/:code': (req) => ({
    commerceChannel: channelView(
      ensureFound(req.shop.channels.find(({ code }) => code === req.pathParams.code)),
    ),
  }),
  'GET currencies': (req) => list(req, 'currencies', currencies),
  'GET meta_definitions': (req) => {
    const models = req.getListParam('meta_model_names');
    return list(
      req,
      'metaDefinitions',
      req.shop.metaDefinitions.filter(
        ({ metaModelName }) => !models?.length || models.includes(metaModelName),
      ),
    );
  },
  'GET departments': (req) => list(req, 'departments', departmentsOf(req), departmentView),
  'GET categories': (req) => list(req, 'categories', categoriesOf(req), categoryView),
  'GET brands': (req) => list(req, 'brands', brandsOf(req)),
  'GET color_masters': (req) =>
    list(req, 'colorMasters', coloursOf(req), (colour) => ({
      ...colour,
      image: picture(`swatch-${colour.code}`),
    })),
  'GET size_masters': (req) => list(req, 'sizeMasters', sizesOf(req)),
  'GET addresses/countries': (req) => {
    const codes = req.getParams('iso_3166_eq');
    return list(
      req,
      'countries',
      countries.filter(({ alpha2 }) => !codes.length || codes.includes(alpha2)),
      countryView,
    );
  },
  'GET addresses/countries/:code/states_cities_districts': (req) => ({
    states: areaTree(req.pathParams.code ?? ''),
  }),
  'GET addresses/countries/:code/resolve/zip': (req) => ({
    zip: new RawValue(zipOf(req.pathParams.code ?? '', req.getParam('state'), req.getParam('city'))),
  }),
};
