import { areaTree, zipOf } from '../seed/areas';
import { countries, countryView } from '../seed/countries';
import { channelView, currencies } from '../seed/reference';
import { valueTypeOf } from '../seed/settings';
import {
  brands,
  type Category,
  colours,
  type Department,
  departments,
  sizes,
  withAllBelow,
} from '../seed/taxonomy';
import { type Ask, found } from '../wire/ask';
import type { Routes } from '../wire/edge';
import { list } from '../wire/lists';
import { picture, pictureUrl } from '../wire/pictures';
import { AsWritten } from '../wire/text';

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
  const channel = ask.shop.channels.find(({ code }) => code === ask.channel);
  return departments.filter(({ code }) => channel?.departments.includes(code));
}

function categoriesOf(ask: Ask) {
  const [parent, department] = [ask.one('parent_code_eq'), ask.one('department_code_eq')];
  const all = departments.flatMap(({ categories }) => withAllBelow(categories));
  if (parent) return all.find(({ code }) => code === parent)?.children ?? [];
  if (department) return departments.find(({ code }) => code === department)?.categories ?? [];
  return all;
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
  'GET brands': (ask) => {
    const codes = ask.many('code_eq');
    return list(
      ask,
      'brands',
      brands.filter(({ code }) => !codes.length || codes.includes(code)),
    );
  },
  'GET color_masters': (ask) =>
    list(ask, 'colorMasters', colours, (colour) => ({ ...colour, image: picture(`swatch-${colour.code}`) })),
  'GET size_masters': (ask) => list(ask, 'sizeMasters', sizes),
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
    zip: zipOf(ask.path.code ?? '', ask.one('state'), ask.one('city')),
  }),
};
