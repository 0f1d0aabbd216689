/*
 * Defines the customer ranks and turns them into the API's format. Each rank lists its benefits by
 * pointing at shared text constants, and `toRankJson` works out the locked benefits as those
 * constants that the rank lacks. The HTML descriptions are then built once per locale through
 * `buildText`.
 */
import { createSvgUrl } from '../wire/svg';
import { buildText, defineText, type Text } from '../wire/text';

export interface CustomerRank {
  id: number;
  code: string;
  name: Text;
  points: number;
  /**
   * Ten times the id, so the order of ids is also the order of weights: silver has 20, staff 50.
   */
  rankWeight: number;
  rankDisplayMode: 'default' | 'hidden';
  hexValue: string;
  bgHexValue: string;
  benefits: Text[];
}

const createRank = (
  id: number,
  code: string,
  name: Text,
  points: number,
  [hexValue, bgHexValue]: [string, string],
  benefits: Text[],
  rankDisplayMode: CustomerRank['rankDisplayMode'] = 'default',
): CustomerRank => ({
  id,
  code,
  name,
  points,
  rankWeight: id * 10,
  rankDisplayMode,
  hexValue,
  bgHexValue,
  benefits,
});

/**
 * Ranks must reuse these constants instead of repeating the words, because `includes` in
 * `toRankJson` recognises an object only by identity.
 */
const pointPerDollarBenefit = defineText('One point for every dollar', '每消費 $1 可得 1 分');
const birthdayGiftBenefit = defineText('A gift on your birthday', '生日禮物');
const memberPricesBenefit = defineText('Member prices on selected things', '精選貨品會員價');
const kitchenEveningsBenefit = defineText('Evenings in our kitchen', '廚房之夜活動邀請');
const earlySalesBenefit = defineText('Sales one day earlier', '優先一日享減價');

export const ranks: CustomerRank[] = [
  createRank(1, 'base', defineText('Member', '會員'), 0, ['#ffffff', '#9a3b26'], [pointPerDollarBenefit]),
  createRank(
    2,
    'silver',
    defineText('Silver', '銀級'),
    1000,
    ['#ffffff', '#5b6670'],
    [pointPerDollarBenefit, memberPricesBenefit, birthdayGiftBenefit],
  ),
  createRank(
    3,
    'gold',
    defineText('Gold', '金級'),
    5000,
    ['#ffffff', '#7d5f1c'],
    [pointPerDollarBenefit, memberPricesBenefit, birthdayGiftBenefit, kitchenEveningsBenefit],
  ),
  createRank(
    4,
    'black',
    defineText('Black', '黑卡級'),
    20_000,
    ['#ffffff', '#222222'],
    [
      pointPerDollarBenefit,
      memberPricesBenefit,
      birthdayGiftBenefit,
      kitchenEveningsBenefit,
      earlySalesBenefit,
    ],
  ),
  createRank(
    5,
    'staff',
    defineText('Staff', '員工'),
    0,
    ['#ffffff', '#2f5d50'],
    [memberPricesBenefit],
    'hidden',
  ),
];

export const defaultRankCode = 'base';

const rankIconUrl = createSvgUrl(
  '<path d="M24 6l5 13 13 5-13 5-5 13-5-13L6 24l13-5Z" fill="none" stroke="#ffffff" stroke-width="3" stroke-linejoin="round"/>',
);

/**
 * The cast hides a failed search: an unknown code returns undefined at runtime, although the type
 * promises a rank.
 */
export const getRank = (code: string) => ranks.find((rank) => rank.code === code) as CustomerRank;

/**
 * Converts a rank to the API's format. The app shows the `<ol>` items in `shortDescription` as the rank's
 * benefits, and the `<ul>` items as locked benefits.
 */
export const toRankJson = ({ benefits, points, ...rest }: CustomerRank) => {
  // An empty list gives an empty string instead of a bare tag, as with the locked benefits of the
  // black rank, which has all five.
  const renderList = (translate: (text: Text) => string, tag: string, items: Text[]) =>
    items.length ? `<${tag}>${items.map((item) => `<li>${translate(item)}</li>`).join('')}</${tag}>` : '';
  // A new benefit must be added here too, or it will not show up as locked. For silver, this
  // leaves the kitchen evenings and the early sales, in the order of this list.
  const lockedBenefits = [
    pointPerDollarBenefit,
    memberPricesBenefit,
    birthdayGiftBenefit,
    kitchenEveningsBenefit,
    earlySalesBenefit,
  ].filter((benefit) => !benefits.includes(benefit));
  // Zero points is falsy and gives the free text, also for the hidden staff rank; 1000 gives "From
  // 1,000 points".
  const conditionText = points
    ? defineText(`From ${points.toLocaleString('en')} points`, `滿 ${points.toLocaleString('en')} 分`)
    : defineText('Free to join', '免費加入');
  // `rest` carries the remaining fields over, while the raw `benefits` stay out of the result.
  // Points become text with one decimal, such as "1000.0".
  return {
    ...rest,
    points: `${points}.0`,
    iconDataUri: rankIconUrl,
    shortDescription: buildText(
      (translate) =>
        `<h1>${translate(conditionText)}</h1><h2>${translate(defineText('Your benefits', '您的禮遇'))}</h2>` +
        `${renderList(translate, 'ol', benefits)}${renderList(translate, 'ul', lockedBenefits)}`,
    ),
    description: buildText(
      (translate) =>
        `<h2>${translate(defineText('Your benefits', '您的禮遇'))}</h2>${renderList(translate, 'ul', benefits)}` +
        `<h2>${translate(defineText('How long it lasts', '有效期'))}</h2>` +
        `<p>${translate(defineText('A rank lasts a year and begins anew whenever you reach it again.', '會籍有效期一年，再次達標即可續期。'))}</p>`,
    ),
  };
};
