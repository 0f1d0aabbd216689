import { defineText, type Text } from '../wire/text';

interface District {
  code: string;
  name: Text;
  zip?: string;
}

interface State {
  code: string;
  name: Text;
  /** One city that holds all districts, or the cities themselves. */
  cities: { code: string; name: Text; zip?: string; districts: District[] }[];
}

const named = (pairs: string): { code: string; name: Text; zip?: string }[] =>
  pairs.split(', ').map((pair) => {
    const [code = '', en = '', zip] = pair.split('=');
    return { code, name: defineText(en, code), zip };
  });

const hongKong = (code: string, en: string, districts: string): State => ({
  code,
  name: defineText(en, code),
  cities: [{ code: '香港', name: defineText('Hong Kong', '香港'), districts: named(districts) }],
});

const taiwan = (code: string, en: string, cities: string): State => ({
  code,
  name: defineText(en, code),
  cities: named(cities).map((city) => ({ ...city, districts: [] })),
});

/** The codes are the Chinese names. */
export const areas: Record<string, State[]> = {
  HK: [
    hongKong(
      '香港島',
      'Hong Kong Island',
      '中環=Central, 上環=Sheung Wan, 金鐘=Admiralty, 灣仔=Wan Chai, 銅鑼灣=Causeway Bay, 北角=North Point, 鰂魚涌=Quarry Bay, 太古=Tai Koo, 柴灣=Chai Wan, 香港仔=Aberdeen, 赤柱=Stanley',
    ),
    hongKong(
      '九龍',
      'Kowloon',
      '尖沙咀=Tsim Sha Tsui, 佐敦=Jordan, 油麻地=Yau Ma Tei, 旺角=Mong Kok, 深水埗=Sham Shui Po, 紅磡=Hung Hom, 九龍城=Kowloon City, 黃大仙=Wong Tai Sin, 觀塘=Kwun Tong',
    ),
    hongKong(
      '新界',
      'New Territories',
      '荃灣=Tsuen Wan, 葵涌=Kwai Chung, 沙田=Sha Tin, 大埔=Tai Po, 粉嶺=Fanling, 元朗=Yuen Long, 屯門=Tuen Mun, 將軍澳=Tseung Kwan O, 西貢=Sai Kung, 東涌=Tung Chung',
    ),
  ],
  TW: [
    taiwan(
      '臺北市',
      'Taipei City',
      '中正區=Zhongzheng=100, 大同區=Datong=103, 信義區=Xinyi=110, 大安區=Daan=106',
    ),
    taiwan('新北市', 'New Taipei City', '板橋區=Banqiao=220, 淡水區=Tamsui=251, 新店區=Xindian=231'),
    taiwan('臺中市', 'Taichung City', '西屯區=Xitun=407, 北區=North=404'),
    taiwan('高雄市', 'Kaohsiung City', '鼓山區=Gushan=804, 左營區=Zuoying=813'),
  ],
};

/** Lists of one-entry records, each under its code. */
export const areaTree = (country: string) =>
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

export const zipOf = (country: string, state?: string, city?: string) =>
  areas[country]?.find(({ code }) => code === state)?.cities.find(({ code }) => code === city)?.zip ?? '';
