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
import { type Ask, found } from '../wire/ask';
import type { Routes } from '../wire/edge';
import { list } from '../wire/lists';
import { picture, pictureUrl } from '../wire/pictures';
import { AsWritten } from '../wire/text';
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

function departmentsOf(ask: Ask) {
  const onSale = new Set(
    matchingSkus(ask).map(({ productId }) => ask.shop.index.product.get(productId)?.department),
  );
  return departments.filter(({ code }) => onSale.has(code));
}

const classifiers = ['department_code_eq', 'parent_code_eq'];

/** One level of the tree, or, under other filters, whatever holds a fitting product at any level. */
function categoriesOf(ask: Ask) {
  const [department, parent] = classifiers.map((key) => ask.one(key));
  const all = allCategories;
  if (!isNarrowed(ask, classifiers) && (department || parent)) {
    return parent
      ? (all.find(({ code }) => code === parent)?.children ?? [])
      : (departments.find(({ code }) => code === department)?.categories ?? []);
  }
  const holding = new Set(
    matchingSkus(ask).flatMap(({ productId }) =>
      pathOf(ask.shop.index.product.get(productId)?.category ?? ''),
    ),
  );
  return all.filter(({ code }) => holding.has(code));
}

/** Brands, colours and sizes are asked for by their own code, which must not count as a sku's. */
const own = (ask: Ask, records: { code: string }[]) => {
  const codes = ask.many('code_eq');
  return codes.length ? records.filter(({ code }) => codes.includes(code)) : records;
};

const matchingOthers = (ask: Ask) => matchingSkus(ask, { without: ['code_eq'] });

function brandsOf(ask: Ask) {
  if (!isNarrowed(ask)) return own(ask, brands);
  const used = new Set(
    matchingOthers(ask).flatMap(({ productId }) =>
      ask.shop.index.product.get(productId)?.brands.map(({ id }) => id),
    ),
  );
  return own(
    ask,
    brands.filter(({ id }) => used.has(id)),
  );
}

function coloursOf(ask: Ask) {
  const { colorOption } = ask.shop.index;
  const used = new Set(matchingOthers(ask).map(({ colorOptionId }) => colorOption.get(colorOptionId)?.code));
  return own(
    ask,
    colours.filter(({ code }) => used.has(code)),
  );
}

function sizesOf(ask: Ask) {
  const used = new Set(matchingOthers(ask).map(({ sizeCode }) => sizeCode));
  return own(
    ask,
    sizes.filter(({ code }) => used.has(code)),
  );
}

export const referenceRoutes: Routes = {
  'GET system_settings': (ask) =>
    list(
      ask,
      'systemSettings',
      ask.shop.settings,
      ({ name, value }) => ({ name, value: new AsWritten(value), valueType: valueTypeOf(value) }),
      { pageSize: 40, fixed: true },
    ),
  'GET commerce_channels/by_code/:code': (ask) => ({
    commerceChannel: channelView(found(ask.shop.channels.find(({ code }) => code === ask.path.code))),
  }),
  'GET currencies': (ask) => list(ask, 'currencies', currencies),
  'GET meta_definitions': (ask) => {
    const models = ask.commaList('meta_model_names');
    return list(
      ask,
      'metaDefinitions',
      ask.shop.metaDefinitions.filter(
        ({ metaModelName }) => !models?.length || models.includes(metaModelName),
      ),
    );
  },
  'GET departments': (ask) => list(ask, 'departments', departmentsOf(ask), departmentView),
  'GET categories': (ask) => list(ask, 'categories', categoriesOf(ask), categoryView),
  'GET brands': (ask) => list(ask, 'brands', brandsOf(ask)),
  'GET color_masters': (ask) =>
    list(ask, 'colorMasters', coloursOf(ask), (colour) => ({
      ...colour,
      image: picture(`swatch-${colour.code}`),
    })),
  'GET size_masters': (ask) => list(ask, 'sizeMasters', sizesOf(ask)),
  'GET addresses/countries': (ask) => {
    const codes = ask.many('iso_3166_eq');
    return list(
      ask,
      'countries',
      countries.filter(({ alpha2 }) => !codes.length || codes.includes(alpha2)),
      countryView,
    );
  },
  'GET addresses/countries/:code/states_cities_districts': (ask) => ({
    states: areaTree(ask.path.code ?? ''),
  }),
  'GET addresses/countries/:code/resolve/zip': (ask) => ({
    zip: new AsWritten(zipOf(ask.path.code ?? '', ask.one('state'), ask.one('city'))),
  }),
};
