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

/** Parses a comma-separated list of areas, such as "信義區=Xinyi=110". The ZIP code at the end is optional. */
const parseAreas = (areaList: string): { code: string; name: Text; zip?: string }[] =>
  areaList.split(', ').map((area) => {
    const [code = '', en = '', zip] = area.split('=');
    return { code, name: defineText(en, code), zip };
  });

const createHongKongState = (code: string, en: string, districts: string): State => ({
  code,
  name: defineText(en, code),
  cities: [{ code: '香港', name: defineText('Hong Kong', '香港'), districts: parseAreas(districts) }],
});

const createTaiwanState = (code: string, en: string, cities: string): State => ({
  code,
  name: defineText(en, code),
  cities: parseAreas(cities).map((city) => ({ ...city, districts: [] })),
});

/** States by country code. The code of each state, city and district is its Chinese name. */
export const statesByCountry: Record<string, State[]> = {
  HK: [
    createHongKongState(
      '香港島',
      'Hong Kong Island',
      '中環=Central, 上環=Sheung Wan, 金鐘=Admiralty, 灣仔=Wan Chai, 銅鑼灣=Causeway Bay, 北角=North Point, 鰂魚涌=Quarry Bay, 太古=Tai Koo, 柴灣=Chai Wan, 香港仔=Aberdeen, 赤柱=Stanley',
    ),
    createHongKongState(
      '九龍',
      'Kowloon',
      '尖沙咀=Tsim Sha Tsui, 佐敦=Jordan, 油麻地=Yau Ma Tei, 旺角=Mong Kok, 深水埗=Sham Shui Po, 紅磡=Hung Hom, 九龍城=Kowloon City, 黃大仙=Wong Tai Sin, 觀塘=Kwun Tong',
    ),
    createHongKongState(
      '新界',
      'New Territories',
      '荃灣=Tsuen Wan, 葵涌=Kwai Chung, 沙田=Sha Tin, 大埔=Tai Po, 粉嶺=Fanling, 元朗=Yuen Long, 屯門=Tuen Mun, 將軍澳=Tseung Kwan O, 西貢=Sai Kung, 東涌=Tung Chung',
    ),
  ],
  TW: [
    createTaiwanState(
      '臺北市',
      'Taipei City',
      '中正區=Zhongzheng=100, 大同區=Datong=103, 信義區=Xinyi=110, 大安區=Daan=106',
    ),
    createTaiwanState(
      '新北市',
      'New Taipei City',
      '板橋區=Banqiao=220, 淡水區=Tamsui=251, 新店區=Xindian=231',
    ),
    createTaiwanState('臺中市', 'Taichung City', '西屯區=Xitun=407, 北區=North=404'),
    createTaiwanState('高雄市', 'Kaohsiung City', '鼓山區=Gushan=804, 左營區=Zuoying=813'),
  ],
};

/**
 * Returns a country's states, cities and districts in the API's format. Each area is an object with its code
 * as the only key.
 */
export const buildAreaTree = (country: string) =>
  (statesByCountry[country] ?? []).map((state) => ({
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
  statesByCountry[country]?.find(({ code }) => code === state)?.cities.find(({ code }) => code === city)
    ?.zip ?? '';
