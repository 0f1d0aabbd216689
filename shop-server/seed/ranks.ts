import { svg } from '../wire/svg';
import { buildText, defineText, type Text } from '../wire/text';

export interface CustomerRank {
  id: number;
  code: string;
  name: Text;
  points: number;
  rankWeight: number;
  rankDisplayMode: 'default' | 'hidden';
  hexValue: string;
  bgHexValue: string;
  benefits: Text[];
}

const rank = (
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

const point = defineText('One point for every dollar', '每消費 $1 可得 1 分');
const birthday = defineText('A gift on your birthday', '生日禮物');
const prices = defineText('Member prices on selected things', '精選貨品會員價');
const evenings = defineText('Evenings in our kitchen', '廚房之夜活動邀請');
const early = defineText('Sales one day earlier', '優先一日享減價');

export const ranks: CustomerRank[] = [
  rank(1, 'base', defineText('Member', '會員'), 0, ['#ffffff', '#9a3b26'], [point]),
  rank(2, 'silver', defineText('Silver', '銀級'), 1000, ['#ffffff', '#5b6670'], [point, prices, birthday]),
  rank(
    3,
    'gold',
    defineText('Gold', '金級'),
    5000,
    ['#ffffff', '#7d5f1c'],
    [point, prices, birthday, evenings],
  ),
  rank(
    4,
    'black',
    defineText('Black', '黑卡級'),
    20_000,
    ['#ffffff', '#222222'],
    [point, prices, birthday, evenings, early],
  ),
  rank(5, 'staff', defineText('Staff', '員工'), 0, ['#ffffff', '#2f5d50'], [prices], 'hidden'),
];

export const defaultRank = 'base';

const icon = svg(
  '<path d="M24 6l5 13 13 5-13 5-5 13-5-13L6 24l13-5Z" fill="none" stroke="#ffffff" stroke-width="3" stroke-linejoin="round"/>',
);

export const rankOf = (code: string) => ranks.find((one) => one.code === code) as CustomerRank;

/** The application shows the items of an ordered list as included, those of an unordered one as locked. */
export const rankView = ({ benefits, points, ...rest }: CustomerRank) => {
  const list = (say: (text: Text) => string, tag: string, items: Text[]) =>
    items.length ? `<${tag}>${items.map((item) => `<li>${say(item)}</li>`).join('')}</${tag}>` : '';
  const locked = [point, prices, birthday, evenings, early].filter((one) => !benefits.includes(one));
  const condition = points
    ? defineText(`From ${points.toLocaleString('en')} points`, `滿 ${points.toLocaleString('en')} 分`)
    : defineText('Free to join', '免費加入');
  return {
    ...rest,
    points: `${points}.0`,
    iconDataUri: icon,
    shortDescription: buildText(
      (say) =>
        `<h1>${say(condition)}</h1><h2>${say(defineText('Your benefits', '您的禮遇'))}</h2>` +
        `${list(say, 'ol', benefits)}${list(say, 'ul', locked)}`,
    ),
    description: buildText(
      (say) =>
        `<h2>${say(defineText('Your benefits', '您的禮遇'))}</h2>${list(say, 'ul', benefits)}` +
        `<h2>${say(defineText('How long it lasts', '有效期'))}</h2>` +
        `<p>${say(defineText('A rank lasts a year and begins anew whenever you reach it again.', '會籍有效期一年，再次達標即可續期。'))}</p>`,
    ),
  };
};
