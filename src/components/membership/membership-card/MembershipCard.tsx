import { StyleSheet, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { HTMLView } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { ImageBase64 } from '@/components/media/image-base64';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Time } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { formatDate } from '@/helpers/dates';
import type { Amount } from '@/helpers/decimal';
import { escapeHtml } from '@/helpers/html';
import { parseLoyaltyPoints } from '@/helpers/money';
import { color, ScreenWidth, ThemeConst } from '@/theme';
import { MembershipGradient } from './MembershipGradient';
import membershipCardStyles from './styles';

export interface MembershipCardProps {
  /** "statusBar" shows a compact card with a greeting. */
  displayMode?: 'default' | 'statusBar';
  bgHexValue?: string | null;
  rankCode?: string | null;
  rankName?: string | null;
  iconDataUri?: string | null;
  userName?: string | null;
  membershipCode?: string | null;
  expiresAt?: Time | null;
  /** The unformatted points balance from the server. */
  loyaltyPoints?: Amount;
  /** Whether the compact card shows the points instead of the QR code button. */
  showLoyaltyPoints?: boolean;
  onPress?: () => void;
  onPressQrCode?: () => void;
}

const styles = () => membershipCardStyles(ScreenWidth());

function getLogoStyle(rankCode?: string | null) {
  const rankLogoStyle =
    rankCode && ThemeConst[camelCase(`membershipCardLogo_${rankCode}`) as 'membershipCardLogo'];
  return {
    width: 80,
    height: 80,
    ...ThemeConst.membershipCardLogo,
    ...rankLogoStyle,
    color: color('membershipCard.logo'),
  };
}

/** Shows the customer's membership card in the colour of their rank. */
export function MembershipCard(props: MembershipCardProps) {
  const { displayMode, bgHexValue, rankName, onPress } = props;
  const isCompact = displayMode === 'statusBar';
  const sheet = styles();
  return (
    <View style={sheet.frame}>
      <MembershipGradient
        bgHexValue={bgHexValue}
        style={[sheet.card, isCompact ? sheet.compactCard : sheet.fullCard]}
      >
        <View style={sheet.reflectionFrame}>
          <View style={sheet.reflection} />
        </View>
        {/* Don't nest the QR code button in this view. Screen readers could not reach a nested button. */}
        {onPress && (
          <PressableView
            aria-label={rankName || t('screens.account.accountHeader.membershipInfo')}
            onPress={onPress}
            style={StyleSheet.absoluteFill}
          />
        )}
        {isCompact ? <CompactCardContent {...props} /> : <FullCardContent {...props} />}
      </MembershipGradient>
    </View>
  );
}

function FullCardContent(props: MembershipCardProps) {
  const { rankCode, rankName, iconDataUri, userName, membershipCode, expiresAt } = props;
  const sheet = styles();
  const logoStyle = getLogoStyle(rankCode);
  return (
    <>
      <View style={sheet.logo}>
        {iconDataUri ? (
          <ImageBase64 uri={iconDataUri} width={logoStyle.width} height={logoStyle.height} />
        ) : (
          <Icon name="LogoMembershipCard" style={logoStyle} />
        )}
      </View>
      <View style={sheet.information}>
        <View style={sheet.row}>
          <Text limitsFontScale style={sheet.rank}>
            {rankName}
          </Text>
          <Text limitsFontScale numberOfLines={1} style={sheet.name}>
            {userName}
          </Text>
        </View>
        <View style={sheet.row}>
          {membershipCode ? (
            <Text limitsFontScale style={sheet.text}>
              {membershipCode}
            </Text>
          ) : null}
          {expiresAt ? (
            <Text limitsFontScale style={sheet.expiry}>
              {t('ui.membershipCard.expiryDate', { date: formatDate(expiresAt) })}
            </Text>
          ) : null}
        </View>
      </View>
      <View style={sheet.qrCorner}>
        <QrCodeButton {...props} />
      </View>
    </>
  );
}

function CompactCardContent(props: MembershipCardProps) {
  const { rankCode, rankName, iconDataUri, userName, loyaltyPoints, showLoyaltyPoints } = props;
  const sheet = styles();
  const logoStyle = getLogoStyle(rankCode);
  const configuredIconScale = Number(
    SystemSettingService.getThemeConfig('ui.membershipCard.statusBarModeRankIconScale'),
  );
  const iconScale =
    configuredIconScale > 0 && Number.isFinite(configuredIconScale) ? configuredIconScale : 0.8;
  return (
    <>
      <View style={sheet.greeting}>
        <HTMLView
          html={t('ui.membershipCard.greetingHtml', {
            userName: escapeHtml(userName),
            rank: escapeHtml(rankName),
          })}
          tagsStylesOverride={{ p: sheet.greetingText }}
        />
        {iconDataUri ? (
          <ImageBase64
            uri={iconDataUri}
            width={logoStyle.width * iconScale}
            height={logoStyle.height * iconScale}
          />
        ) : (
          <Text style={sheet.text}>{rankName}</Text>
        )}
      </View>
      {showLoyaltyPoints ? (
        <View style={sheet.points}>
          <Icon name="IconMembershipCardPoints" fallbackName="IconMyPoints" style={sheet.pointsIcon} />
          <Text style={sheet.pointsText}>{parseLoyaltyPoints(loyaltyPoints)}</Text>
        </View>
      ) : (
        <QrCodeButton {...props} />
      )}
    </>
  );
}

function QrCodeButton({ membershipCode, onPressQrCode }: MembershipCardProps) {
  const isQrCodeEnabled =
    SystemSettingService.getThemeConfig('ui.membershipCard.enableMemberQrcode', true) !== false;
  if (!membershipCode || !isQrCodeEnabled) return null;
  return (
    <PressableView
      aria-label={t('ui.membershipCard.showQrCode')}
      activeOpacity={0.8}
      onPress={onPressQrCode}
      role="button"
      style={styles().qrButton}
    >
      <Icon name="IconMembershipCardQrCode" width={32} height={32} style={styles().qrIcon} />
    </PressableView>
  );
}
