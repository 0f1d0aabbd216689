/*
 * Loads the ranks and their membership SKUs, merges them into cards and routes the customer's
 * choice. There are two ways out: choosing a rank continues a registration or asks for a sign-in,
 * while upgrading opens a purchase dialog that can lead to the checkout. The detail page gets the
 * same choose action through its route parameters, so both screens continue in the same way.
 */
import { fetchCustomerRanks } from '@/api/endpoints/loyalty';
import { useAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import type { SmsEventProps } from '@/components/layout/screen-wrappers/connect-token-event';
import { fetchAllMemberships, getMembershipProductCode } from '@/components/membership/memberships';
import { useNavigator } from '@/core/navigator';
import type { CustomerRank, Money, Sku } from '@/core/records';
import type { RouteParams } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { getDefaultRankCode, getFreeTierRankCode } from '@/helpers/customer-rank';
import { CustomerRanksView } from './CustomerRanksView';
import { createPurchaseDialog } from './offer-text';
import { createRankCards, getAvailableRanks, type RankCard } from './rank-cards';

interface CustomerRanksControllerProps extends Pick<SmsEventProps, 'getSMSToken'> {
  /** The parameters from the phone sign-in. Only set if the customer has no account yet. */
  extraData?: Pick<
    RouteParams['Register'],
    'phoneNumber' | 'countryCallingCode' | 'actions' | 'attemptedPathAndParams'
  >;
  isLoggedIn: boolean;
  currentCustomerRank?: CustomerRank | null;
  pointsAvailable: Money | number;
}

/**
 * A card holds a list of SKUs, but the screens that follow get a single one.
 */
type SelectedRank = CustomerRank & { payload?: Sku };

/**
 * Takes the card's first SKU. A card without SKUs gets an `undefined` payload.
 */
const toSelectedRank = (card: RankCard): SelectedRank => ({ ...card, payload: card.payload?.[0] });

export function CustomerRanksController(props: CustomerRanksControllerProps) {
  const { extraData, isLoggedIn, currentCustomerRank, pointsAvailable, getSMSToken } = props;
  const navigator = useNavigator();
  const productCode = getMembershipProductCode();
  // Both lists are needed to build the cards, so if either request fails, the whole request fails
  // and a retry loads both again.
  const ranksRequest = useRequest(
    (scope) =>
      Promise.all([
        fetchCustomerRanks({ extraParams: { pageSize: 100 }, type: 'membership' }, scope),
        fetchAllMemberships({ code: productCode }, scope),
      ]),
    { query: productCode },
  );
  // Bundles what the cards depend on besides the loaded data: the customer's rank, the sign-in
  // state and two configured rank codes.
  const customerStatus = {
    currentCustomerRank,
    isLoggedIn,
    defaultRankCode: getDefaultRankCode(),
    freeTierRankCode: getFreeTierRankCode(),
  };
  // Create the cards on every render, to keep them up to date after a sign-in or a purchase.
  const rankCards = ranksRequest.data
    ? createRankCards(ranksRequest.data[0].customerRanks, ranksRequest.data[1].skus, customerStatus)
    : [];
  const availableRanks = getAvailableRanks(rankCards, customerStatus.freeTierRankCode);

  // Continues with a rank that the customer picked, either on a card or on the detail page.
  const [chooseRank] = useAction(async (selectedRank: SelectedRank) => {
    // No phone sign-in has taken place yet, so there is nothing to register with. After the
    // sign-in, the attempted path can lead back to the ranks.
    if (!extraData) {
      navigator.navigate('LoginRegisterModal', { attemptedPathAndParams: { routeName: 'CustomerRanks' } });
      return;
    }
    const { phoneNumber, countryCallingCode, actions, attemptedPathAndParams } = extraData;
    const registrationParams = {
      availableRanks,
      selectedRank,
      countryCallingCode,
      phoneNumber,
      actions,
      attemptedPathAndParams,
    };
    // Only the first pending action counts. If it is neither of the two codes below, no navigation
    // follows.
    const nextActionCode = actions?.[0]?.code;
    // A registration opens the form unless the theme turns on `quickRegister`. With that setting,
    // it takes the same SMS route as a token verification.
    if (
      nextActionCode === 'ACTION_USER_REGISTER' &&
      !SystemSettingService.getThemeConfig('quickRegister', false)
    ) {
      navigator.navigate('Register', registrationParams);
    } else if (nextActionCode === 'ACTION_USER_REGISTER' || nextActionCode === 'ACTION_VERIFY_SMS_TOKEN') {
      // The navigation is passed as a callback, which leaves its timing to `getSMSToken`. The
      // number is the calling code directly followed by the phone number.
      await getSMSToken(`${countryCallingCode}${phoneNumber}`, () =>
        navigator.navigate('SmsAuthentication', registrationParams),
      );
    }
  });

  function onPressViewMore(card: RankCard) {
    const { name, description, shortDescription, type } = card;
    // A card that has no type, is the current rank or can't be reached has nothing to choose. Its
    // detail page gets `null` instead of the rank and callback, and so shows text only.
    const canChooseRank = type && type !== 'current' && type !== 'cannot_upgrade';
    navigator.navigate('CustomerRankDetail', {
      name,
      description,
      shortDescription,
      extraData: canChooseRank
        ? { ...extraData, availableRanks, selectedRank: toSelectedRank(card), onPressChoose: chooseRank }
        : null,
    });
  }

  if (ranksRequest.status === 'loading') return <CustomerRanksView status="loading" />;
  if (ranksRequest.status === 'failed') {
    return <CustomerRanksView status="failed" failure={ranksRequest.failure} onRetry={ranksRequest.reload} />;
  }
  // Must follow the loading and failure checks, because `rankCards` is also empty while there is
  // no data. Here it means that the request succeeded but produced no cards.
  if (!rankCards.length) return <CustomerRanksView status="empty" onRetry={ranksRequest.reload} />;
  // Handed to the purchase dialog, which supplies the SKU to buy.
  const openCheckout = (payload: Sku) => navigator.navigate('MemberCheckoutModal', { rank: { payload } });
  return (
    <CustomerRanksView
      status="ready"
      // Remount the carousel when the customer's rank loads or changes, so that it starts at the card for
      // that rank.
      key={currentCustomerRank?.code}
      ranks={rankCards}
      onPressChoose={(card) => void chooseRank(toSelectedRank(card))}
      onPressUpgrade={(card) =>
        navigator.navigate('ModalDialog', createPurchaseDialog(card, pointsAvailable, openCheckout))
      }
      onPressViewMore={onPressViewMore}
    />
  );
}
