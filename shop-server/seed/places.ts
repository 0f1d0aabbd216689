/*
 * Lists the addresses that the fake maps service can return, each in English and Chinese with its
 * coordinates. They cover named buildings, plain street addresses and a path without a house
 * number.
 */
import { defineText, type Text } from '../wire/text';

/** A place that the fake maps service can find. */
export interface Place {
  /**
   * `createPlace` only produces the first two kinds.
   */
  kind: 'premise' | 'street_address' | 'country';
  premise: Text;
  /**
   * Text, and empty for a place without a house number.
   */
  number: string;
  route: Text;
  neighborhood: Text;
  area: Text;
  lat: number;
  long: number;
}

/**
 * The English building name decides the kind: "Old Godown" gives a premise, an empty name a street
 * address.
 */
const createPlace = (
  premise: [string, string],
  number: string,
  route: [string, string],
  neighborhood: [string, string],
  area: [string, string],
  [lat, long]: [number, number],
): Place => ({
  kind: premise[0] ? 'premise' : 'street_address',
  premise: defineText(...premise),
  number,
  route: defineText(...route),
  neighborhood: defineText(...neighborhood),
  area: defineText(...area),
  lat,
  long,
});

/**
 * The tuple type is needed because `createPlace` spreads the area into two arguments; an inferred
 * `string[]` would not compile.
 */
const hongKongIsland: [string, string] = ['Hong Kong Island', '香港島'];
const kowloon: [string, string] = ['Kowloon', '九龍'];
const newTerritories: [string, string] = ['New Territories', '新界'];

export const places: Place[] = [
  createPlace(
    ['Old Godown', '舊貨倉'],
    '33',
    ['Ladder Street', '樓梯街'],
    ['Sheung Wan', '上環'],
    hongKongIsland,
    [22.2866, 114.1503],
  ),
  createPlace(
    ['', ''],
    '14',
    ['Stone Lane', '石巷'],
    ['Wan Chai', '灣仔'],
    hongKongIsland,
    [22.2768, 114.1724],
  ),
  createPlace(
    ['Clocktower Mall', '鐘樓商場'],
    '3',
    ['Pier Road', '碼頭道'],
    ['Tsim Sha Tsui', '尖沙咀'],
    kowloon,
    [22.2968, 114.1722],
  ),
  createPlace(
    ['', ''],
    '160',
    ['Willow Street', '垂柳街'],
    ['Mong Kok', '旺角'],
    kowloon,
    [22.3196, 114.1699],
  ),
  createPlace(
    ['Riverside Plaza', '河畔廣場'],
    '18',
    ['Bridge Road', '橋頭路'],
    ['Sha Tin', '沙田'],
    newTerritories,
    [22.3817, 114.1881],
  ),
  createPlace(
    ['', ''],
    '',
    ['Far Beach Path', '遠灘徑'],
    ['Sai Kung', '西貢'],
    newTerritories,
    [22.4101, 114.3702],
  ),
];
