/*
 * Expands twenty compact address rows into full store records. The position of a row decides
 * nearly everything that the row does not state: whether it is a shop or a restaurant, its number,
 * code, id, brand, cuisine and facilities. Special cases keyed by store code are laid over the
 * result last, so they replace any default.
 */
import { defineText, type Text } from '../wire/text';

export interface Store {
  id: number;
  code: string;
  kind: 'shop' | 'restaurant';
  name: Text;
  building: Text;
  street: Text;
  district: Text;
  brand: string;
  /**
   * Null for shops; for restaurants, one of the values that the `store.cuisine` field offers.
   */
  cuisine: string | null;
  districtCode: string;
  amenities: string[];
  lat: number;
  long: number;
  hours: 'day' | 'always' | 'closed now' | 'none';
  about: Text;
  /**
   * Where the app finds the booking URL: in the reservation details (`page`), or only in the store's `meta`
   * (`address`).
   */
  booking: 'page' | 'address' | null;
  orderMethodShortcuts: string[];
  disableTakeAwayOrdering: boolean;
  takeAwayTimeEnableImmediateOption: boolean;
  /** Codes of the channels in which the store accepts no orders at the moment. */
  disabledChannels: string[];
}

type StoreRow = [
  district: string,
  districtZh: string,
  buildingAndStreet: string,
  buildingAndStreetZh: string,
  lat: number,
  long: number,
];

/**
 * The first twelve rows are shops and the other eight are restaurants. Inserting or moving a row
 * renumbers those after it and can shift the special cases in `storeOverrides` to other addresses.
 */
const storeRows: StoreRow[] = [
  ['Central', '中環', 'Harbour Arcade, 8 Lantern Street', '港灣廊 燈籠街 8 號', 22.2852, 114.1581],
  ['Causeway Bay', '銅鑼灣', 'Tide House, 21 Sugar Lane', '潮汐樓 糖廠里 21 號', 22.2801, 114.1839],
  ['Tsim Sha Tsui', '尖沙咀', 'Clocktower Mall, 3 Pier Road', '鐘樓商場 碼頭道 3 號', 22.2968, 114.1722],
  ['Mong Kok', '旺角', 'Flower Court, 160 Willow Street', '花園閣 垂柳街 160 號', 22.3196, 114.1699],
  ['Sha Tin', '沙田', 'Riverside Plaza, 18 Bridge Road', '河畔廣場 橋頭路 18 號', 22.3817, 114.1881],
  ['Tsuen Wan', '荃灣', 'Cotton Mill Square, 45 Weaver Street', '棉紡坊 織工街 45 號', 22.3712, 114.1138],
  ['Kwun Tong', '觀塘', 'Dock 9, 9 Harbourfront Way', '九號碼頭 海濱徑 9 號', 22.3119, 114.2257],
  ['Tai Koo', '太古', 'Sugar House Centre, 12 Cedar Road', '糖倉中心 雪松道 12 號', 22.2861, 114.2172],
  ['Tseung Kwan O', '將軍澳', 'Bayview Walk, 6 Sail Avenue', '灣景坊 揚帆道 6 號', 22.3075, 114.2601],
  ['Yuen Long', '元朗', 'Orchard Place, 27 Pomelo Road', '果園坊 柚木路 27 號', 22.4447, 114.0291],
  ['Tai Po', '大埔', 'Market Hall, 5 Railway Terrace', '墟市匯 鐵路台 5 號', 22.4462, 114.1698],
  ['Tung Chung', '東涌', 'Cable House, 2 Lantau Walk', '纜車樓 大嶼徑 2 號', 22.2889, 113.9412],
  ['Sheung Wan', '上環', 'Old Godown, 33 Ladder Street', '舊貨倉 樓梯街 33 號', 22.2866, 114.1503],
  ['Wan Chai', '灣仔', 'Blue Shophouse, 14 Stone Lane', '藍屋里 石巷 14 號', 22.2768, 114.1724],
  ['Jordan', '佐敦', 'Theatre Corner, 71 Temple Lane', '戲院角 廟巷 71 號', 22.3049, 114.1712],
  ['Hung Hom', '紅磡', 'Station Yard, 10 Ferry Road', '站前坊 渡輪路 10 號', 22.3054, 114.1851],
  ['Sha Tin', '沙田', 'Riverside Plaza, 18 Bridge Road', '河畔廣場 橋頭路 18 號', 22.3825, 114.1892],
  ['Quarry Bay', '鰂魚涌', 'Printworks, 38 Quarry Street', '印刷坊 石礦街 38 號', 22.2879, 114.2125],
  ['Kwun Tong', '觀塘', 'Dock 9, 9 Harbourfront Way', '九號碼頭 海濱徑 9 號', 22.3111, 114.2243],
  ['Tsuen Wan', '荃灣', 'Cotton Mill Square, 45 Weaver Street', '棉紡坊 織工街 45 號', 22.3704, 114.1125],
];

const storeDescriptions = {
  shop: defineText(
    'Clothes and things for the home, chosen by people who live here. Our staff wrap gifts free of charge.',
    '為本地生活精選的服飾與家居用品。店員可免費為您包裝禮物。',
  ),
  restaurant: defineText(
    'Home cooking from the neighbourhood market, served from morning to night.',
    '選用街市時令食材的家常菜，由早到晚供應。',
  ),
};

/**
 * Handed out in turn by row index. Stores four rows apart share the same array, so it must not be
 * changed in place.
 */
const amenitySets = [
  ['wifi', 'wheelchair'],
  ['wheelchair', 'pets'],
  ['wifi', 'parking', 'wheelchair'],
  ['wifi', 'terrace', 'pets'],
];
const cuisines = ['cantonese', 'noodles', 'cafe', 'bakery'];

/** Special cases for testing, by store code. */
const storeOverrides: Record<string, Partial<Store>> = {
  S12: { hours: 'closed now' },
  K01: {
    hours: 'always',
    booking: 'page',
    orderMethodShortcuts: ['takeAway', 'dineInPreOrder'],
    takeAwayTimeEnableImmediateOption: true,
  },
  K02: { hours: 'closed now', booking: 'address' },
  K03: { disabledChannels: ['take_away'] },
  K04: { disableTakeAwayOrdering: true },
  K08: { hours: 'none' },
};

/**
 * Every brand code that `createStore` can choose needs an entry here, because the lookup is cast
 * and a gap would fail on destructuring.
 */
const brandNamesByCode: Record<string, [string, string]> = {
  lanvoy: ['Lanvoy', 'Lanvoy'],
  lanvoy_home: ['Lanvoy Home', 'Lanvoy 家品'],
  lanvoy_kitchen: ['Lanvoy Kitchen', 'Lanvoy 廚房'],
  lanvoy_corner: ['Lanvoy Corner', 'Lanvoy 小店'],
};

function createStore(row: StoreRow, index: number): Store {
  const [district, districtZh, buildingAndStreet, buildingAndStreetZh, lat, long] = row;
  const isShop = index < 12;
  // Restaurants start again from 1: index 11 is shop 12, with code S12 and id 112, and index 12 is
  // restaurant 1, with code K01 and id 201.
  const storeNumber = isShop ? index + 1 : index - 11;
  const code = `${isShop ? 'S' : 'K'}${String(storeNumber).padStart(2, '0')}`;
  // Every third shop, starting with S02, belongs to the home brand. Restaurants K01 to K04 are
  // kitchens, and K05 to K08 are corners.
  const brandCode = isShop
    ? index % 3 === 1
      ? 'lanvoy_home'
      : 'lanvoy'
    : storeNumber < 5
      ? 'lanvoy_kitchen'
      : 'lanvoy_corner';
  // The English text is cut at the comma and space: "Dock 9, 9 Harbourfront Way" gives "Dock 9"
  // and "9 Harbourfront Way". A second such comma would lose the rest.
  const [building = '', street = ''] = buildingAndStreet.split(', ');
  // The Chinese text is cut at spaces. Only the first part is the building, so its name must not
  // contain a space; the other parts are joined again as the street.
  const [buildingZh = '', ...streetZh] = buildingAndStreetZh.split(' ');
  const [brandName, brandNameZh] = brandNamesByCode[brandCode] as [string, string];
  // The Chinese district name doubles as `districtCode`. The spread of the overrides must stay
  // last, since earlier it would be overwritten by the defaults; for a code without an override it
  // adds nothing.
  return {
    id: (isShop ? 100 : 200) + storeNumber,
    code,
    kind: isShop ? 'shop' : 'restaurant',
    name: defineText(`${brandName} ${district}`, `${brandNameZh} ${districtZh}`),
    building: defineText(building, buildingZh),
    street: defineText(street, streetZh.join(' ')),
    district: defineText(district, districtZh),
    brand: brandCode,
    cuisine: isShop ? null : (cuisines[index % 4] as string),
    districtCode: districtZh,
    amenities: amenitySets[index % 4] as string[],
    lat,
    long,
    hours: 'day',
    about: isShop ? storeDescriptions.shop : storeDescriptions.restaurant,
    booking: null,
    orderMethodShortcuts: [],
    disableTakeAwayOrdering: false,
    takeAwayTimeEnableImmediateOption: false,
    disabledChannels: [],
    ...storeOverrides[code],
  };
}

/**
 * `map` supplies the index that `createStore` relies on. Each call makes new store objects, though
 * facilities and arrays from the overrides are shared between calls.
 */
export const buildStores = () => storeRows.map(createStore);
