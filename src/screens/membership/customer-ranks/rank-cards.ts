import { isEmpty } from '@/core/json';
import type { CustomerRank, Sku } from '@/core/records';

export type CardType = 'current' | 'extend' | 'upgrade' | 'choose' | 'default' | 'cannot_upgrade';

interface Offer {
  type: CardType | null;
  /** The membership skus that the card offers. */
  payload: Sku[] | null;
  /** The ranks from which its upgrade leads. */
  from: string[] | null;
  currencyCode: string | null;
}

export type RankCard = CustomerRank & Offer;

export interface Standing {
  currentCustomerRank?: CustomerRank | null;
  isLoggedIn: boolean;
  defaultRankCode: string;
  freeTierRankCode: string;
}

export const tierOf = (sku: Sku) => sku.meta?.membershipTierLogic ?? {};

/** What a rank's card offers to this customer. The first rule that holds decides. */
function offerOf({ code }: CustomerRank, skus: readonly Sku[], standing: Standing): Offer {
  const { isLoggedIn, defaultRankCode, freeTierRankCode } = standing;
  const ownCode = standing.currentCustomerRank?.code ?? '';
  const leadingHere = (type: string) =>
    skus.filter((sku) => tierOf(sku).type === type && tierOf(sku).toCustomerRankCode === code);
  const upgrades = leadingHere('upgrade');
  const upgrade = upgrades.find((sku) => tierOf(sku).fromCustomerRankCodes?.includes(ownCode)) ?? upgrades[0];

  if (!upgrade) {
    const card = (type: CardType | null) => ({ type, payload: null, from: null, currencyCode: null });
    if (code === ownCode) return card('current');
    if (isLoggedIn) return card(null);
    if (code === defaultRankCode) return card('default');
    return card(code === freeTierRankCode ? 'choose' : null);
  }

  const from = tierOf(upgrade).fromCustomerRankCodes ?? [];
  const card = (type: CardType, payload = [upgrade]) => ({
    type,
    payload,
    from,
    currencyCode: upgrade.currencyCode ?? null,
  });
  const extensions = leadingHere('extend');
  if (ownCode && from.includes(ownCode)) return card(isLoggedIn ? 'upgrade' : 'choose');
  if (code === ownCode) return extensions.length ? card('extend', extensions) : card('current');
  if (isLoggedIn) return card('cannot_upgrade');
  if (code === defaultRankCode) return card('default');
  return card(from.includes(freeTierRankCode) ? 'choose' : 'cannot_upgrade');
}

const weightOf = ({ rankWeight }: CustomerRank) => rankWeight ?? Number.MAX_VALUE;

/** One card for each visible rank; the customer's own rank joins them when the server does not list it. */
export function rankCardsOf(
  ranks: readonly CustomerRank[],
  skus: readonly Sku[],
  standing: Standing,
): RankCard[] {
  const own = standing.currentCustomerRank;
  const isUnlisted = own && !isEmpty(own) && !ranks.some(({ code }) => code === own.code);
  const all = isUnlisted ? [...ranks, own].sort((one, other) => weightOf(one) - weightOf(other)) : ranks;
  return all
    .filter(({ rankDisplayMode }) => rankDisplayMode !== 'hidden')
    .map((rank) => ({ ...offerOf(rank, skus, standing), ...rank }));
}

/** Where the carousel starts. */
export function firstCardOf(cards: readonly RankCard[]) {
  const places = ['current', 'extend', 'default'].map((wanted) =>
    cards.findIndex(({ type }) => type === wanted),
  );
  return places.find((index) => index >= 0) ?? 0;
}

/** The ranks with which a new customer can register. */
export const getAvailableRanks = (cards: readonly RankCard[], freeTierRankCode: string) =>
  cards
    .filter(({ code, from }) => code === freeTierRankCode || from?.includes(freeTierRankCode))
    .map(({ id, code, name }) => ({ id, code, name }));
