/*
 * Shows feedback components such as spinners, progress bars, badges, clocks and empty states with
 * fixed sample values. Nothing is loaded here; the one piece of state is a deadline for the
 * countdown. Some samples have a set height or width, which gives their content a bounded area to
 * lay itself out in.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BadgeView } from '@/components/feedback/badge-view';
import { Clock, CountdownClock } from '@/components/feedback/clock';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { ListLoadingFooter, LoadingSpinner, LoadingView } from '@/components/feedback/loading-views';
import { ProgressBar } from '@/components/feedback/progress-bar';
import { HrLine } from '@/components/layout/hr-line';
import { Icon } from '@/components/media/icon';
import { RankLabel } from '@/components/membership/rank-label';
import { t } from '@/core/locale';
import { Sample } from '../Sample';

/**
 * The const assertion stops the strings from widening to string, which would not match the style
 * types.
 */
const rowStyle = { flexDirection: 'row', alignItems: 'center', gap: 8 } as const;

/**
 * Defined outside the component so that the countdown receives the same object on each render.
 */
const COUNTDOWN_TRANSLATION_KEYS = { default: 'screens.couponTokenDetail.countdown.default' };

export function FeedbackSection() {
  // 90,000,000 ms is 25 hours, so the countdown starts just above one day and covers the change
  // from days to hours. The initializer function runs on the first render only, which keeps the
  // deadline from moving forward when the section renders again.
  const [deadline] = useState(() => Date.now() + 90_000_000);
  // The sample values sit at the edges: progress at empty, a fraction and full, and badge counts
  // with one, two and three digits, including the step from 99 to 100.
  return (
    <>
      <Sample name="LoadingSpinner, ListLoadingFooter" style={rowStyle}>
        <LoadingSpinner />
        <LoadingSpinner spinnerColor="#ddd" />
        <ListLoadingFooter loading />
      </Sample>
      <Sample name="LoadingView" style={{ height: 120 }}>
        <LoadingView message={t('ui.profileTab.menu.userProfileLoading')} />
      </Sample>
      <Sample name="ProgressBar" style={{ gap: 8 }}>
        {[0, 37.5, 100].map((value) => (
          <ProgressBar key={value} aria-label="Progress" value={value} />
        ))}
      </Sample>
      <Sample name="BadgeView" style={rowStyle}>
        {[1, 12, 99, 100].map((count) => (
          <BadgeView key={count} count={count} />
        ))}
      </Sample>
      <Sample name="RankLabel" style={[rowStyle, { height: 20 }]}>
        <View style={{ width: 100 }}>
          <RankLabel title="Gold" />
        </View>
        <View style={{ width: 100 }}>
          <RankLabel
            title="A rank with a long name"
            style={{ color: '#3d2f00', backgroundColor: '#fecf0a' }}
          />
        </View>
      </Sample>
      <Sample name="Clock, CountdownClock">
        <Clock active />
        <CountdownClock active deadline={deadline} translationKeys={COUNTDOWN_TRANSLATION_KEYS} />
      </Sample>
      <Sample name="EmptyScreen" style={{ height: 480, marginHorizontal: -16 }}>
        <EmptyScreen
          icon={<Icon name="LogoNotExist" />}
          title={t('screens.cart.emptyScreen.title')}
          subtitle={t('screens.cart.emptyScreen.subtitle')}
          buttons={[{ title: t('screens.cart.emptyScreen.button') }]}
        />
      </Sample>
      <Sample name="HrLine" style={{ gap: 24 }}>
        <HrLine />
        <HrLine text={t('screens.loginRegister.or')} />
      </Sample>
    </>
  );
}
