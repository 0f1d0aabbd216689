import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { PressableView } from '@/components/buttons/pressable-view';
import { ContentGroupRenderer } from '@/components/content/content-group/ContentGroupRenderer';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { HrLine } from '@/components/layout/hr-line';
import { Text } from '@/components/layout/text';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { t } from '@/core/locale';
import { createThemeConfigReader } from '@/core/settings';
import type { Section } from '@/helpers/lists';
import type { ReferralRow } from './referral-sections';
import styles from './styles';

interface MemberProps {
  /** The membership code, or an empty string if the member has none. */
  code: string;
  onCopy: () => void;
  onShare: () => void;
}

export type ReferralViewProps =
  | { status: 'loading' }
  | ({ banner: { contentGroup?: string | null; template: string } } & (
      | { status: 'guest'; onPressLogin: () => void }
      | (MemberProps & { status: 'failed'; failure: unknown; onRetry: () => void })
      | (MemberProps & {
          status: 'ready';
          sections: Section<ReferralRow>[];
          refreshing: boolean;
          onRefresh: () => void;
        })
    ));

const getThemeOption = createThemeConfigReader('screens.referral');

function getBannerStyles({ template }: { template?: string | null }) {
  const margin = getThemeOption('bannerWithMargin', false) ? 16 : 0;
  // Set both axes, because the template's horizontal and vertical margins would override `margin`.
  const bannerStyle = {
    borderRadius: getThemeOption('bannerCornerRadius', 0),
    marginHorizontal: margin,
    marginVertical: margin,
  };
  if (template === 'Banner' || template === 'Banner2Col') return { bannerImage: bannerStyle };
  return template === 'Carousel' ? { item: bannerStyle } : undefined;
}

export function ReferralView(props: ReferralViewProps) {
  if (props.status === 'loading') return <LoadingView />;
  const readyProps = props.status === 'ready' ? props : undefined;
  return (
    <RefreshableScrollView
      refreshing={readyProps?.refreshing}
      onRefresh={readyProps?.onRefresh}
      style={styles().screen}
      contentContainerStyle={styles().content}
    >
      <ContentGroupRenderer
        code={props.banner.contentGroup}
        template={props.banner.template}
        contentContainerStyle={styles().banner}
        contentGroupLineStyle={styles().bannerLine}
        templateStyles={getBannerStyles}
      />
      {props.status === 'guest' ? <Guest {...props} /> : <ShareCode {...props} />}
      {props.status === 'failed' && (
        <FailureView
          failure={props.failure}
          onRetry={props.onRetry}
          contentViewOverride={styles().failureView}
        />
      )}
      {readyProps?.sections.map(({ title, data }) => (
        <View key={title} style={styles().section}>
          <HrLine />
          <Text role="heading" aria-level={2} style={[styles().title, styles().sectionTitle]}>
            {title}
          </Text>
          {data.map((row) => (
            <ReferralItem key={row.title} {...row} />
          ))}
        </View>
      ))}
    </RefreshableScrollView>
  );
}

function Invitation({ translationKey }: { translationKey: 'guest' | 'shareCode' }) {
  return (
    <>
      <Text role="heading" aria-level={2} style={styles().title}>
        {t(`screens.referral.${translationKey}.title`)}
      </Text>
      <Text style={styles().description}>{t(`screens.referral.${translationKey}.description`)}</Text>
    </>
  );
}

function Guest({ onPressLogin }: { onPressLogin: () => void }) {
  return (
    <View style={styles().panel}>
      <Invitation translationKey="guest" />
      <Button
        pill
        title={t('screens.referral.guest.button')}
        onPress={onPressLogin}
        style={styles().button}
      />
    </View>
  );
}

function ShareCode({ code, onCopy, onShare }: MemberProps) {
  return (
    <View style={styles().panel}>
      <Invitation translationKey="shareCode" />
      {code ? (
        <PressableView role="button" activeOpacity={0.6} onPress={onCopy} style={styles().codeBox}>
          <Text style={styles().code}>{code}</Text>
          <Text style={styles().hint}>{t('screens.referral.shareCode.copyMessage')}</Text>
        </PressableView>
      ) : null}
      <Button
        pill
        title={t('screens.referral.shareCode.shareButton')}
        disabled={!code}
        onPress={onShare}
        style={styles().button}
      />
    </View>
  );
}

function ReferralItem({ title, description, value }: ReferralRow) {
  return (
    <View accessible style={styles().row}>
      <View style={styles().textColumn}>
        <Text style={styles().rowTitle}>{title}</Text>
        {description ? <Text style={styles().hint}>{description}</Text> : null}
      </View>
      <Text style={styles().value}>{value}</Text>
    </View>
  );
}
