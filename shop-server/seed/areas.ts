import { defineText, type Text } from '../wire/text';

interface District {
  code: string;
  name: Text;
  zip?: string;
}

interface State {
  code: string;
  name: Text;
  /** In Hong Kong, a single city with all districts. In Taiwan, several cities without districts. */
  cities: { code: string; name: Text; zip?: string; districts: District[] }[];
}

/** Parses a comma-separated list of "code=English name=zip" entries. The zip is optional. */
const parseAreas = (pairs: string): { code: string; name: Text; zip?: string }[] =>
  pairs.split(', ').map((pair) => {
    const [code = '', en = '', zip] = pair.split('=');
    return { code, name: defineText(en, code), zip };
  });

const createHongKongArea = (code: string, en: string, districts: string): State => ({
  code,
  name: defineText(en, code),
  cities: [{ code: '香港', name: defineText('Hong Kong', '香港'), districts: parseAreas(districts) }],
});

const createTaiwanArea = (code: string, en: string, cities: string): State => ({
  code,
  name: defineText(en, code),
  cities: parseAreas(cities).map((city) => ({ ...city, districts: [] })),
});

/** Areas by country code. The code of an area is its Chinese name. */
export const areas: Record<string, State[]> = {
  HK: [
    createHongKongArea(
      '香港島',
      'Hong Kong Island',
      '中環=Central, 上環=Sheung Wan, 金鐘=Admiralty, 灣仔=Wan Chai, 銅鑼灣=Causeway Bay, 北角=North Point, 鰂魚涌=Quarry Bay, 太古=Tai Koo, 柴灣=Chai Wan, 香港仔=Aberdeen, 赤柱=Stanley',
    ),
    createHongKongArea(
      '九龍',
      'Kowloon',
      '尖沙咀=Tsim Sha Tsui, 佐敦=Jordan, 油麻地=Yau Ma Tei, 旺角=Mong Kok, 深水埗=Sham Shui Po, 紅磡=Hung Hom, 九龍城=Kowloon City, 黃大仙=Wong Tai Sin, 觀塘=Kwun Tong',
    ),
    createHongKongArea(
      '新界',
      'New Territories',
      '荃灣=Tsuen Wan, 葵涌=Kwai Chung, 沙田=Sha Tin, 大埔=Tai Po, 粉嶺=Fanling, 元朗=Yuen Long, 屯門=Tuen Mun, 將軍澳=Tseung Kwan O, 西貢=Sai Kung, 東涌=Tung Chung',
    ),
  ],
  TW: [
    createTaiwanArea(
      '臺北市',
      'Taipei City',
      '中正區=Zhongzheng=100, 大同區=Datong=103, 信義區=Xinyi=110, 大安區=Daan=106',
    ),
    createTaiwanArea(
      '新北市',
      'New Taipei City',
      '板橋區=Banqiao=220, 淡水區=Tamsui=251, 新店區=Xindian=231',
    ),
    createTaiwanArea('臺中市', 'Taichung City', '西屯區=Xitun=407, 北區=North=404'),
    createTaiwanArea('高雄市', 'Kaohsiung City', '鼓山區=Gushan=804, 左營區=Zuoying=813'),
  ],
};

/**
 * Returns the areas of a country as the API sends them: each is an object whose only key is the area's code.
 */
export const buildAreaTree = (country: string) =>
  (areas[country] ?? []).map((state) => ({
    [state.code]: {
      name: state.name,
      cities: state.cities.map((city) => ({
        [city.code]: {
          name: city.name,
          districts: city.districts.map(({ code, name }) => ({ [code]: { name } })),
        },
      })),
    },
  }));

export const getZip = (country: string, state?: string, city?: string) =>
  areas[country]?.find(({ code }) => code === state)?.cities.find(({ code }) => code === city)?.zip ?? '';
