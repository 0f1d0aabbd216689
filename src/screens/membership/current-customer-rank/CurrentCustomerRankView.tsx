/*
 * Shows the membership card with the rank's benefits in a draggable sheet below it. The sheet's
 * resting heights depend on the measured heights of the screen and the card, so the first render
 * has no sheet and a later one adds it after layout. The upgrade button sits in the sheet's footer
 * if there is a sheet, and otherwise in a footer at the bottom of the screen.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { TextButton } from '@/components/buttons/text-button';
import { LoadingView } from '@/components/feedback/loading-views';
import { FooterView } from '@/components/layout/footer-view';
import { MembershipCard } from '@/components/membership/membership-card/MembershipCard';
import { RankBenefits } from '@/components/membership/RankBenefits';
import { getIncludedBenefits } from '@/components/membership/rank-html';
import { DraggableBottomSheet } from '@/components/overlays/draggable-bottom-sheet';
import { t } from '@/core/locale';
import type { CustomerRank, Time, User } from '@/core/records';
import styles from './styles';

/**
 * The `status` field separates the two shapes, so the card's data and handlers exist only once
 * loading has ended.
 */
export type CurrentCustomerRankViewProps =
  | { status: 'loading' }
  | {
      status: 'ready';
      user: Partial<User>;
      currentCustomerRank: Partial<CustomerRank>;
      expiresAt?: Time | null;
      /**
       * Independent of `canUpgrade`: a visible button can still be disabled, for example if SKUs
       * exist but none is an upgrade from this rank.
       */
      upgradeButtonVisible: boolean;
      canUpgrade: boolean;
      onPressUpgrade: () => void;
      onPressViewMore: () => void;
      onPressQrCode: () => void;
    };

/** How much of the membership card stays visible above the expanded sheet. */
const VISIBLE_CARD_HEIGHT = 16;
/** Keeps the sheet's title visible if the card fills the screen, for example on a phone in landscape. */
const MIN_SHEET_HEIGHT = 72;

/**
 * Keeps the layout state in a child component, so that measuring starts only when there is a card
 * to measure.
 */
export function CurrentCustomerRankView(props: CurrentCustomerRankViewProps) {
  return props.status === 'loading' ? <LoadingView /> : <MembershipContent {...props} />;
}

function MembershipContent({
  user,
  currentCustomerRank: rank,
  ...props
}: Extract<CurrentCustomerRankViewProps, { status: 'ready' }>) {
  // Zero means "not measured yet". The `onLayout` handlers below replace it, and run again if the
  // layout changes, for example on rotation.
  const [screenHeight, setScreenHeight] = useState(0);
  const [cardHeight, setCardHeight] = useState(0);
  // Wait for both measurements, because a screen height of 0 would give a negative upper snap
  // point (0 - 16 = -16). A rank without any description has nothing to put in a sheet.
  const hasSheet = screenHeight > 0 && cardHeight > 0 && Boolean(rank.shortDescription || rank.description);
  // The lower point fills the space under the card, and the upper one leaves a strip of the card
  // visible. A screen of 700 and a card of 260.5 give 439 and 684. A screen of 320 and a card of
  // 300 leave only 20, so the minimum applies and the points are 72 and 304.
  const snapPoints = [
    Math.floor(Math.max(screenHeight - cardHeight, MIN_SHEET_HEIGHT)),
    Math.floor(screenHeight - VISIBLE_CARD_HEIGHT),
  ];
  const benefits = getIncludedBenefits(rank.shortDescription);
  // Shared by both places that can hold the button, so that it looks and acts the same with or
  // without a sheet.
  const upgradeButtonProps = {
    title: t('screens.currentCustomerRank.footerButton.current'),
    disabled: !props.canUpgrade,
    onPress: props.onPressUpgrade,
  };

  return (
    <View style={styles().screen} onLayout={({ nativeEvent }) => setScreenHeight(nativeEvent.layout.height)}>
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
          renderFooter={props.upgradeButtonVisible && <Button fullWidth {...upgradeButtonProps} />}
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
        props.upgradeButtonVisible && <FooterView {...upgradeButtonProps} />
      )}
    </View>
  );
}
