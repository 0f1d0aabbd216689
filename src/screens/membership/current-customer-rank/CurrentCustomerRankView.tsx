import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { TextButton } from '@/components/buttons/text-button';
import { LoadingView } from '@/components/feedback/loading-views';
import { FooterView } from '@/components/layout/footer-view';
import { MembershipCard } from '@/components/membership/membership-card/MembershipCard';
import { RankBenefits } from '@/components/membership/RankBenefits';
import { includedBenefitsOf } from '@/components/membership/rank-html';
import { DraggableBottomSheet } from '@/components/overlays/draggable-bottom-sheet';
import { t } from '@/core/locale';
import type { CustomerRank, Time, User } from '@/core/records';
import styles from './styles';

export type CurrentCustomerRankViewProps =
  | { status: 'loading' }
  | {
      status: 'ready';
      user: Partial<User>;
      currentCustomerRank: Partial<CustomerRank>;
      expiresAt?: Time | null;
      upgradeButtonVisible: boolean;
      canUpgrade: boolean;
      onPressUpgrade: () => void;
      onPressViewMore: () => void;
      onPressQrCode: () => void;
    };

/** How much of the card's block stays in sight above the open sheet. */
const STRIP = 16;
/** Keeps the sheet's title in sight where the card alone fills the page, as on a phone held sideways. */
const LOWEST = 72;

export function CurrentCustomerRankView(props: CurrentCustomerRankViewProps) {
  return props.status === 'loading' ? <LoadingView /> : <Membership {...props} />;
}

function Membership({
  user,
  currentCustomerRank: rank,
  ...props
}: Extract<CurrentCustomerRankViewProps, { status: 'ready' }>) {
  const [height, setHeight] = useState(0);
  const [cardHeight, setCardHeight] = useState(0);
  const hasSheet = height > 0 && cardHeight > 0 && Boolean(rank.shortDescription || rank.description);
  const snapPoints = [Math.floor(Math.max(height - cardHeight, LOWEST)), Math.floor(height - STRIP)];
  const benefits = includedBenefitsOf(rank.shortDescription);
  const upgrade = {
    title: t('screens.currentCustomerRank.footerButton.current'),
    disabled: !props.canUpgrade,
    onPress: props.onPressUpgrade,
  };

  return (
    <View style={styles().screen} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <View style={styles().card} onLayout={({ nativeEvent }) => setCardHeight(nativeEvent.layout.height)}>
        <MembershipCard
          bgHexValue={rank.bgHexValue}
          iconDataUri={rank.iconDataUri}
          rankCode={rank.code}
          rankName={rank.name}
          userName={user.name}
          membershipCode={user.membershipCode}
          expiresAt={props.expiresAt}
          onPressQrCode={props.onPressQrCode}
        />
      </View>
      {hasSheet ? (
        <DraggableBottomSheet
          title={t('screens.currentCustomerRank.bottomSheetTitle')}
          snapPoints={snapPoints}
          overlayDisplayRange={snapPoints}
          renderFooter={props.upgradeButtonVisible && <Button fullWidth {...upgrade} />}
          renderContent={
            <View style={styles().benefits}>
              {benefits ? <RankBenefits html={benefits} /> : null}
              {rank.description ? (
                <TextButton
                  title={t('screens.currentCustomerRank.viewMore')}
                  hitSlop={16}
                  onPress={props.onPressViewMore}
                  textStyle={styles().viewMore}
                />
              ) : null}
            </View>
          }
        />
      ) : (
        props.upgradeButtonVisible && <FooterView {...upgrade} />
      )}
    </View>
  );
}
