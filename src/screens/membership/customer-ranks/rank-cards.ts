import { isEmpty } from '@/core/json';
import type { CustomerRank, Sku } from '@/core/records';

export type CardType = 'current' | 'extend' | 'upgrade' | 'choose' | 'default' | 'cannot_upgrade';

interface RankOffer {
  type: CardType | null;
  /** The membership SKUs whose prices the card shows. */
  payload: Sku[] | null;
  /** The codes of the ranks that can be upgraded to this rank. */
  from: string[] | null;
  currencyCode: string | null;
}

export type RankCard = CustomerRank & RankOffer;

export interface CustomerStatus {
  currentCustomerRank?: CustomerRank | null;
  isLoggedIn: boolean;
  defaultRankCode: string;
  freeTierRankCode: string;
}

export const getTierLogic = (sku: Sku) => sku.meta?.membershipTierLogic ?? {};

/** Returns what a rank's card offers to a customer with this status. */
function getRankOffer(
  { code }: CustomerRank,
  skus: readonly Sku[],
  customerStatus: CustomerStatus,
): RankOffer {
  const { isLoggedIn, defaultRankCode, freeTierRankCode } = customerStatus;
  const currentRankCode = customerStatus.currentCustomerRank?.code ?? '';
  const findSkusForRank = (type: string) =>
    skus.filter((sku) => getTierLogic(sku).type === type && getTierLogic(sku).toCustomerRankCode === code);
  const upgradeSkus = findSkusForRank('upgrade');
  const upgradeSku =
    upgradeSkus.find((sku) => getTierLogic(sku).fromCustomerRankCodes?.includes(currentRankCode)) ??
    upgradeSkus[0];

  if (!upgradeSku) {
    const createOffer = (type: CardType | null) => ({ type, payload: null, from: null, currencyCode: null });
    if (code === currentRankCode) return createOffer('current');
    if (isLoggedIn) return createOffer(null);
    if (code === defaultRankCode) return createOffer('default');
    return createOffer(code === freeTierRankCode ? 'choose' : null);
  }

  const fromRankCodes = getTierLogic(upgradeSku).fromCustomerRankCodes ?? [];
  const createOffer = (type: CardType, payload = [upgradeSku]) => ({
    type,
    payload,
    from: fromRankCodes,
    currencyCode: upgradeSku.currencyCode ?? null,
  });
  const extensionSkus = findSkusForRank('extend');
  if (currentRankCode && fromRankCodes.includes(currentRankCode))
    return createOffer(isLoggedIn ? 'upgrade' : 'choose');
  if (code === currentRankCode)
    return extensionSkus.length ? createOffer('extend', extensionSkus) : createOffer('current');
  if (isLoggedIn) return createOffer('cannot_upgrade');
  if (code === defaultRankCode) return createOffer('default');
  return createOffer(fromRankCodes.includes(freeTierRankCode) ? 'choose' : 'cannot_upgrade');
}

const weightOf = ({ rankWeight }: CustomerRank) => rankWeight ?? Number.MAX_VALUE;

/** Creates a card for each visible rank, including the customer's rank if the server doesn't list it. */
export function createRankCards(
  ranks: readonly CustomerRank[],
  skus: readonly Sku[],
  customerStatus: CustomerStatus,
): RankCard[] {
  const currentRank = customerStatus.currentCustomerRank;
  const isCurrentRankUnlisted =
    currentRank && !isEmpty(currentRank) && !ranks.some(({ code }) => code === currentRank.code);
  const allRanks = isCurrentRankUnlisted
    ? [...ranks, currentRank].sort((rank, other) => weightOf(rank) - weightOf(other))
    : ranks;
  return allRanks
    .filter(({ rankDisplayMode }) => rankDisplayMode !== 'hidden')
    .map((rank) => ({ ...getRankOffer(rank, skus, customerStatus), ...rank }));
}

/** Returns the index of the card that the carousel shows first. */
export function getInitialCardIndex(cards: readonly RankCard[]) {
  const indexes = ['current', 'extend', 'default'].map((cardType) =>
    cards.findIndex(({ type }) => type === cardType),
  );
  return indexes.find((index) => index >= 0) ?? 0;
}

/** Returns the ranks that new customers can choose when they register. */
export const getAvailableRanks = (cards: readonly RankCard[], freeTierRankCode: string) =>
  cards
    .filter(({ code, from }) => code === freeTierRankCode || from?.includes(freeTierRankCode))
    .map(({ id, code, name }) => ({ id, code, name }));
