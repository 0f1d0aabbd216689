/*
 * Exercises the read side of the shop API over HTTP: product search and filters, menus,
 * categories, embedded records, add-ons, recommendations, content pages and pictures. A single
 * test server serves all the cases, and they read its sample data, so the expected codes, names
 * and counts must change along with that data. Most cases build a query string, unwrap the reply
 * and compare codes in the order in which the server returned them. Tests that change records have
 * to reset them, because nothing here restores the data between cases.
 */
import { drawPicture } from './drawings/picture';
import { type Json, setupTestServer } from './testing';

const shop = setupTestServer();

/**
 * One product yields several SKUs, so the codes are deduplicated. A Set keeps the order of first
 * appearance, which lets callers check the sort order of products too.
 */
const getProductCodes = (skus: Json[]) => [...new Set(skus.map((sku) => sku.product.code))];

test.each([
  [
    'category, including its subcategories',
    'category_code_eq=light&page_size=99',
    ['LAMP-01', 'CANDLE-15', 'LAMP-33', 'CANDLE-39'],
  ],
  ['search terms, ignoring their order, case and accents', 'q=%C3%89CLAT+coat', ['COAT-01']],
  ['Chinese search terms even if the language is English', 'q=%E7%89%9B%E6%B4%A5', ['SHIRT-01']],
  ['search terms in simplified Chinese', 'q=%E7%BD%97%E7%BA%B9&distinct=p', ['SOCK-01']],
  ['a search term that is only used in mainland China', 'q=%E5%8F%B0%E7%81%AF&distinct=p', ['LAMP-01']],
  ['the first character of a word that is only used in Hong Kong', 'q=%E6%9E%B1&distinct=p', ['LAMP-01']],
  ['brand and colour', 'brand_code_eq[]=B002&color_master_code_eq[]=white&distinct=p', []],
  ['size and label', 'size_master_code_eq=XL&label_master_code_eq=new&distinct=p', ['TEE-01']],
  ['label ID', 'active_custom_label_ids=2&category_code_eq=coats&distinct=p', ['COAT-01']],
  [
    "product group, in the group's order",
    'product_group_code_eq=new-in&sort_by=product_group&distinct=p&page_size=3',
    ['COAT-01', 'LAMP-01', 'TEE-01'],
  ],
  [
    'department, sorted by ascending price',
    'sort_by=price_asc&distinct=p&page_size=3&department_code_eq=wear',
    ['BAG-01', 'SOCK-01', 'SOCKS-32'],
  ],
  [
    'product codes, even from another channel',
    'product_code_eq[]=SOUP-01&product_code_eq[]=VASE-01',
    ['VASE-01', 'SOUP-01'],
  ],
  ['search terms, excluding products from other channels', 'q=soup', []],
])('finds products by %s', async (_, query, expected) => {
  // The comparison is sensitive to order, so the cases without a `sort_by` also fix the server's
  // default order.
  expect(getProductCodes((await shop.fetchData(`GET skus?${query}`)).skus)).toEqual(expected);
});

test.each([
  [
    'hides products that are not available for takeaway',
    'take_away',
    'meta_menu_not_filter_not_exist_any[]=take_away',
    { tea: false, brunch: true },
  ],
  [
    'hides weekend dishes from the all-day menu',
    'dine_in',
    'meta_menu_not_filter_not_exist_any[]=dine_in&meta_menu_code_filter_exist_any[]=all_day',
    { tea: true, brunch: false },
  ],
  [
    'combines the all-day and weekend menus',
    'dine_in',
    'meta_menu_code_filter_exist_any[]=all_day&meta_menu_code_filter_exist_any[]=weekend',
    { tea: true, brunch: true },
  ],
])('%s', async (_title, channel, query, { tea, brunch }) => {
  // The large page size matters because the cases check for absence as well as presence: a product
  // pushed to a second page would look filtered out.
  const { skus } = await shop.fetchData(`GET skus?page_size=99&${query}`, { channel });
  const codes = getProductCodes(skus);
  // The shirt is expected to be absent in every case, which shows that the channel limits the
  // results as well as the menu filter.
  expect([codes.includes('TEA-01'), codes.includes('BRUNCH-01'), codes.includes('SHIRT-01')]).toEqual([
    tea,
    brunch,
    false,
  ]);
  // The `skus|` prefix lands on the first parameter only. In the cases with two parameters, the
  // second is sent without it.
  const { departments } = await shop.fetchData(`GET departments?skus|${query}`, { channel });
  expect(departments.map(({ code }: Json) => code)).toEqual(['kitchen']);
});

test.each([
  ["a department's top-level categories", 'department_code_eq=wear', ['clothing', 'accessories']],
  [
    "a category's subcategories, ignoring the menu filter",
    'department_code_eq=wear&parent_code_eq=clothing&skus|meta_menu_not_filter_not_exist_any[]=x',
    ['tops', 'outerwear', 'bottoms'],
  ],
  [
    'categories from all levels that contain a matching product',
    'department_code_eq=gifts&q=sketchbook',
    ['giving', 'paper', 'notebooks'],
  ],
])('returns %s', async (_, query, expected) => {
  const { categories } = await shop.fetchData(`GET categories?page_size=99&${query}`);
  expect(categories.map(({ code }: Json) => code)).toEqual(expected);
});

test('returns only the brands, colours and sizes of matching products', async () => {
  // Reads the first value of the response whatever its key is, so one helper serves brands,
  // colours and sizes. The path must already contain a `?`, because more parameters are appended
  // with `&`.
  const getNames = async (path: string) =>
    Object.values<Json[]>(await shop.fetchData(`GET ${path}&page_size=99&distinct=code`))[0]?.map(
      ({ name }) => name,
    );
  expect(await getNames('brands?department_code_eq=gifts')).toEqual([
    '1908 Press',
    'Anselm & Rye',
    'Paper Sparrow',
    'Paper Tram',
    'Second Flush',
  ]);
  expect((await getNames('brands?department_code_eq='))?.slice(-3)).toEqual([
    'Wren Hollow',
    '山石工房',
    '竹間',
  ]);
  // Neither this list nor the sizes below are alphabetical: sorted by name, the sizes would start
  // with L. A change that sorts these records by name would fail here.
  expect(await getNames('color_masters?category_code_eq=umbrellas')).toEqual(['Rust', 'Navy']);
  expect(await getNames('size_masters?category_code_eq=tees')).toEqual(['S', 'M', 'L', 'XL']);
});

test('does not embed records recursively', async () => {
  const { skus } = await shop.fetchData('GET skus?code_eq=SHIRT-01-indigo-S');
  const [sku] = skus;
  expect(sku).toMatchObject({
    product_id: sku.product.id,
    color_option: { hex_value: '#3D5A80' },
    currency_code: 'HKD',
  });
  // An SKU embeds its product, but that product must not embed its SKUs or point back from its
  // colours, or the JSON would nest without end.
  expect([sku.product.skus, sku.product.color_options[0].product, sku.product.product_addons]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);

  // Requested directly, the same product does list its SKUs, and now those leave out the product.
  // What is omitted depends on the record at the root of the response.
  const { product } = await shop.fetchData(`GET products/${sku.product_id}`);
  expect(product.skus).toHaveLength(6);
  expect(product.skus[0].product).toBeUndefined();
  expect(product.skus.map((variant: Json) => variant.stock_level).slice(2, 4)).toEqual([0, 2]);
});

test('lists the first colour in stock, and the first colour if the product is sold out', async () => {
  // Pairs the colour of the listed SKU with the product's default colour, since both must follow
  // the stock. `distinct=p` reduces the lamp to one SKU, hence one pair.
  const getListedColours = async () => {
    const { skus } = await shop.fetchData('GET skus?product_code_eq=LAMP-01&distinct=p');
    return skus.map((sku: Json) => [sku.color_option.code, sku.product.default_color_option.code]);
  };
  const setStockLevel = (colour: string, level: number | null) =>
    shop.send(`PUT /dev/records/skus/LAMP-01-${colour}`, { body: { stock_level: level } });

  await setStockLevel('mustard', 0);
  // A stock level of null counts as available: with mustard at 0 and teal at null, teal is listed.
  // Only when teal is 0 as well does the choice fall back to mustard.
  await setStockLevel('teal', null);
  expect(await getListedColours()).toEqual([['teal', 'teal']]);
  await setStockLevel('teal', 0);
  expect(await getListedColours()).toEqual([['mustard', 'mustard']]);
  // Later tests use the same server and look up this lamp again, so the stock levels must not stay
  // changed.
  await shop.send('POST /dev/reset', { body: {} });
});

test('returns the add-on sections of a set menu, including nested ones', async () => {
  const { skus } = await shop.fetchData('GET skus?product_code_eq=SET-LUNCH', { channel: 'take_away' });
  const [intro, main, sides, drinks] = skus[0].product.product_addons;
  expect(intro.meta.section_header).toBe(true);
  expect(main).toMatchObject({
    minimum_sku_select: 1,
    maximum_per_sku_quantity: 1,
    meta: { addon_header: { title: { 'zh-HK': '主菜', default: 'Main' } } },
  });
  // The steak is an add-on that has add-on sections of its own, so this checks the second level of
  // nesting.
  const steak = main.addons[2];
  expect([
    steak.skus[0].sell_price,
    steak.color_options[0].name,
    steak.product_addons[0].addons.length,
  ]).toEqual(['38.0', 'Grilled steak', 2]);
  expect(sides).toMatchObject({ minimum_sku_select: 0, maximum_sku_select: 2 });
  expect(drinks).toMatchObject({
    maximum_per_sku_quantity: 3,
    meta: { default_selected_sku_codes: [{ code: 'ADD-TEA', quantity: 1 }] },
  });
});

test('finds a product by its barcode, and returns 404 for an unknown barcode', async () => {
  expect((await shop.fetchData('GET skus/by_upc_code/2000000000015')).sku.product.code).toBe('SHIRT-01');
  // Uses `send` rather than `fetchData` because the status of a failed request is what matters
  // here.
  expect((await shop.send('GET skus/by_upc_code/2000000000046')).status).toBe(404);
});

test('recommends each product only once, and finds related products in the same category', async () => {
  const recommendedIds: number[] = [];
  // Each round excludes everything received so far, and a batch of fewer than 20 means that
  // nothing is left. With 65 colours the batches would be 20, 20, 20 and 5. The limit of 99 rounds
  // ends the loop if the server never returns a short batch.
  for (let round = 0; round < 99; round += 1) {
    const { color_options: colorOptions, ...rest } = await shop.fetchData(
      `GET recommendations/color_options?sample_size=20&blacklist_color_option_ids=${recommendedIds.join(',')}`,
    );
    expect(rest).toEqual({});
    recommendedIds.push(...colorOptions.map(({ id }: Json) => id));
    if (colorOptions.length < 20) break;
  }
  // Equal sizes prove that no ID came twice, and the lower bound keeps an empty or very short
  // result from passing.
  expect([new Set(recommendedIds).size, recommendedIds.length > 60]).toEqual([recommendedIds.length, true]);

  const { skus } = await shop.fetchData('GET skus?code_eq=LAMP-01-teal');
  const related = await shop.fetchData(
    `GET recommendations/color_options?items=${skus[0].color_option_id}&page=1`,
  );
  expect(related.color_options.map((option: Json) => option.product.code)).toEqual(['LAMP-33']);
  expect(related.color_options_pagination.is_last_page).toBe(true);
});

test('links the sample content only to products, pages and stores that exist', async () => {
  const homeContent = (await shop.fetchData('GET content_groups/by_code/mobile_home_page')).content_group;
  const { body } = await shop.send(`GET content_groups/${homeContent.id}`);
  expect(body.data.content_group).toEqual(homeContent);
  const paths: Record<string, string> = {
    ContentGroup: 'content_groups/by_code',
    Product: 'products',
    Page: 'pages',
    Store: 'stores',
  };
  // Follows nested content groups recursively without remembering visited ones, so the sample
  // groups must not link to each other in a circle. Link types that are not in `paths` are
  // skipped.
  const checkLinks = async (lines: Json[]): Promise<void> => {
    for (const { link_target_type: type, link_target_id: id } of lines) {
      if (!paths[type]) continue;
      const data = await shop.fetchData(`GET ${paths[type]}/${id}`);
      if (type === 'ContentGroup') await checkLinks(data.content_group.content_group_lines);
    }
  };
  await checkLinks(homeContent.content_group_lines);
  const kitchenContent = (
    await shop.fetchData('GET content_groups/by_code/mobile_shop_page', { channel: 'take_away' })
  ).content_group;
  expect(kitchenContent.content_group_lines.map(({ name }: Json) => name)).toEqual([null, 'For the table']);
});

test('has a drawing for every picture that the API refers to, except for the picture named "missing"', async () => {
  const pictureNames = new Set<string>();
  // Walks arrays and objects alike through `Object.values`, and takes `mug` from a string that
  // ends in `dev/pictures/mug-thumbnail.png`. The truthiness check before `typeof` is needed
  // because null is also of type `object`.
  const collectNames = (value: Json): void => {
    const name = typeof value === 'string' && /dev\/pictures\/(.+)-thumbnail\.png$/.exec(value)?.[1];
    if (name) pictureNames.add(name);
    if (value && typeof value === 'object') Object.values(value).forEach(collectNames);
  };
  for (const channel of ['ecom', 'take_away']) {
    for (const path of [
      'skus?page_size=999',
      'departments',
      'color_masters?page_size=99',
      'stores?page_size=99',
    ]) {
      collectNames(await shop.fetchData(`GET ${path}`, { channel }));
    }
  }
  // The IDs are fixed, so the bound must grow when the sample data gains a content group.
  for (let id = 1; id <= 11; id += 1) collectNames(await shop.fetchData(`GET content_groups/${id}`));
  expect(pictureNames.size).toBeGreaterThan(150);
  // Keeps the names for which no drawing comes back. The one exception is deliberate, and the next
  // line checks that its URL answers with 404.
  expect([...pictureNames].filter((name) => !drawPicture(name))).toEqual(['missing']);
  expect((await fetch(`${shop.url}/dev/pictures/missing-thumbnail.png`)).status).toBe(404);
});
