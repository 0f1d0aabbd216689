/*
 * Turns a table of rows into the saved delivery addresses of user 1. Ids, names and flags follow
 * from a row's position, so inserting a row shifts them for the rows after it.
 */
import type { DeliveryAddress } from '../state/records';

/**
 * Rows are read by position: `building` becomes `streetLine1` and `street` becomes `streetLine2`.
 * The compiler does not notice two swapped texts.
 */
type AddressRow = [
  state: string,
  district: string,
  building: string,
  street: string,
  lat: number,
  long: number,
];

/** The restaurants deliver to all of these addresses except the last one. */
const addressRows: AddressRow[] = [
  ['香港島', '上環', 'Flat 6B, Ladder Court', '41 Ladder Street', 22.2858, 114.1497],
  ['香港島', '灣仔', 'Flat 12A, Stone Mansions', '3 Stone Lane', 22.2773, 114.1731],
  ['九龍', '佐敦', 'Flat 3C, Temple House', '88 Temple Lane', 22.3043, 114.1707],
  ['九龍', '紅磡', 'Flat 21D, Ferry Point', '22 Ferry Road', 22.3061, 114.1862],
  ['新界', '沙田', 'Flat 8F, Willow Garden', '5 Bridge Road', 22.3831, 114.1903],
  ['香港島', '鰂魚涌', 'Flat 17E, Quarry Heights', '60 Quarry Street', 22.2871, 114.2131],
  ['九龍', '觀塘', 'Unit 9, Harbour Lofts', '14 Harbourfront Way', 22.3118, 114.2236],
  ['新界', '荃灣', 'Flat 30B, Weaver Tower', '50 Weaver Street', 22.3709, 114.1131],
  ['香港島', '中環', '9/F, Lantern House', '12 Lantern Street', 22.2843, 114.1575],
  ['九龍', '尖沙咀', 'Flat 4A, Pier View', '7 Pier Road', 22.2981, 114.1729],
  ['九龍', '旺角', 'Flat 11G, Willow Street Block 2', '175 Willow Street', 22.3188, 114.1703],
  ['新界', '西貢', 'Ground floor, Sea Cottage', '1 Far Beach Path', 22.4101, 114.3702],
];

/**
 * Indexes 3, 7 and 11 get the gift name. The first address is the primary one and the ninth is for
 * billing. Each call creates new objects.
 */
export const buildAddresses = (): DeliveryAddress[] =>
  addressRows.map(([state, district, streetLine1, streetLine2, lat, long], index) => ({
    id: index + 1,
    userId: 1,
    firstName: index % 4 === 3 ? 'Gift' : 'Every',
    lastName: index % 4 === 3 ? 'Friend' : 'Member',
    phone: '+85200000001',
    countryCode: 'HK',
    state,
    city: '香港',
    district,
    zip: '',
    streetLine1,
    streetLine2,
    lat,
    long,
    isPrimary: index === 0,
    isBilling: index === 8,
  }));
