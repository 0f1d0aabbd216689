import { fetchCustomerRanks } from '@/api/endpoints/loyalty';
import { useAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import type { SmsEventProps } from '@/components/layout/screen-wrappers/connect-token-event';
import { fetchAllMemberships, membershipSkuProductCode } from '@/components/membership/memberships';
import { useNavigator } from '@/core/navigator';
import type { CustomerRank, Money, Sku } from '@/core/records';
import type { RouteParams } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { defaultRankCode, freeTierRankCode } from '@/helpers/customer-rank';
import { CustomerRanksView } from './CustomerRanksView';
import { purchaseDialogOf } from './offer-texts';
import { getAvailableRanks, type RankCard, rankCardsOf } from './rank-cards';

interface CustomerRanksControllerProps extends Pick<SmsEventProps, 'getSMSToken'> {
  /** From the phone sign-in of a new customer. */
  extraData?: Pick<
    RouteParams['Register'],
    'phoneNumber' | 'countryCallingCode' | 'actions' | 'attemptedPathAndParams'
  >;
  isLoggedIn: boolean;
  currentCustomerRank?: CustomerRank | null;
  pointsAvailable: Money | number;
}

type SelectedRank = CustomerRank & { payload?: Sku };

const selectedRankOf = (card: RankCard): SelectedRank => ({ ...card, payload: card.payload?.[0] });

export function CustomerRanksController(props: CustomerRanksControllerProps) {
  const { extraData, isLoggedIn, currentCustomerRank, pointsAvailable, getSMSToken } = props;
  const navigator = useNavigator();
  const code = membershipSkuProductCode();
  const request = useRequest(
    (scope) =>
      Promise.all([
        fetchCustomerRanks({ extraParams: { pageSize: 100 }, type: 'membership' }, scope),
        fetchAllMemberships({ code }, scope),
      ]),
    { query: code },
  );
  // The cards follow the store, so that they are right after a sign-in or a purchase.
  const standing = {
    currentCustomerRank,
    isLoggedIn,
    defaultRankCode: defaultRankCode(),
    freeTierRankCode: freeTierRankCode(),
  };
  const ranks = request.data
    ? rankCardsOf(request.data[0].customerRanks, request.data[1].skus, standing)
    : [];
  const availableRanks = getAvailableRanks(ranks, standing.freeTierRankCode);

  const [choose] = useAction(async (selectedRank: SelectedRank) => {
    if (!extraData) {
      navigator.navigate('LoginRegisterModal', { attemptedPathAndParams: { routeName: 'CustomerRanks' } });
      return;
    }
    const { phoneNumber, countryCallingCode, actions, attemptedPathAndParams } = extraData;
    const params = {
      availableRanks,
      selectedRank,
      countryCallingCode,
      phoneNumber,
      actions,
      attemptedPathAndParams,
    };
    const step = actions?.[0]?.code;
    if (step === 'ACTION_USER_REGISTER' && !SystemSettingService.getThemeConfig('quickRegister', false)) {
      navigator.navigate('Register', params);
    } else if (step === 'ACTION_USER_REGISTER' || step === 'ACTION_VERIFY_SMS_TOKEN') {
      await getSMSToken(`${countryCallingCode}${phoneNumber}`, () =>
        navigator.navigate('SmsAuthentication', params),
      );
    }
  });

  function onPressViewMore(card: RankCard) {
    const { name, description, shortDescription, type } = card;
    const isOnOffer = type && type !== 'current' && type !== 'cannot_upgrade';
    navigator.navigate('CustomerRankDetail', {
      name,
      description,
      shortDescription,
      extraData: isOnOffer
        ? { ...extraData, availableRanks, selectedRank: selectedRankOf(card), onPressChoose: choose }
        : null,
    });
  }

  if (request.status === 'loading') return <CustomerRanksView status="loading" />;
  if (request.status === 'failed') {
    return <CustomerRanksView status="failed" failure={request.failure} onRetry={request.reload} />;
  }
  if (!ranks.length) return <CustomerRanksView status="empty" onRetry={request.reload} />;
  const buy = (payload: Sku) => navigator.navigate('MemberCheckoutModal', { rank: { payload } });
  return (
    <CustomerRanksView
      status="ready"
      // The carousel starts anew when the customer's rank arrives or changes.
      key={currentCustomerRank?.code}
      ranks={ranks}
      onPressChoose={(card) => void choose(selectedRankOf(card))}
      onPressUpgrade={(card) =>
        navigator.navigate('ModalDialog', purchaseDialogOf(card, pointsAvailable, buy))
      }
      onPressViewMore={onPressViewMore}
    />
  );
}
