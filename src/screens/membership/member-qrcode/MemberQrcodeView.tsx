import { ScrollView, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Clock } from '@/components/feedback/clock';
import { Switch } from '@/components/forms/switch/Switch';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { QrCode } from '@/components/media/qr-code';
import { ModalLayer } from '@/components/overlays/modal-layer';
import { t } from '@/core/locale';
import type { LoyaltyInformation, User } from '@/core/records';
import { createThemeConfigReader } from '@/core/settings';
import { formatDate } from '@/helpers/dates';
import { StatusBar } from '@/platform/system-bars';
import { useWindow } from '@/platform/window';
import { color, getColorScheme, ThemeConst } from '@/theme';
import styles from './styles';

export interface MemberQrcodeViewProps {
  visible: boolean;
  user: Partial<User>;
  loyaltyInformation: LoyaltyInformation;
  defaultOpen: boolean;
  onClose: () => void;
  onPressMembers: () => void;
  onDefaultOpenSettingChange: (value: boolean) => void;
}

const getThemeOption = createThemeConfigReader('screens.memberQrcode');

export function MemberQrcodeView(props: MemberQrcodeViewProps) {
  return (
    <ModalLayer
      visible={props.visible}
      animation="slide"
      label={t('ui.membershipCard.showQrCode')}
      onSheetBack={props.onClose}
    >
      <QrCodeContent {...props} />
    </ModalLayer>
  );
}

function QrCodeContent(props: MemberQrcodeViewProps) {
  const { top, bottom } = useWindow().insets;
  const hasRankColor = getThemeOption('enableRankColor', false);
  const rank = hasRankColor ? props.loyaltyInformation.currentCustomerRank : undefined;
  const backgroundColor = rank?.bgHexValue || color('memberQrCode.background');
  const switchLabel = t('screens.memberQrcode.defaultOpenSetting');
  return (
    <View style={[styles().screen, { backgroundColor, paddingTop: top, paddingBottom: bottom }]}>
      {hasRankColor && <StatusBar style={getColorScheme(rank?.bgHexValue) === 'dark' ? 'light' : 'dark'} />}
      {getThemeOption('enableInfoButton', true) && (
        <View style={styles().topBar}>
          <PressableView
            role="button"
            aria-label={t('screens.account.accountHeader.membershipInfo')}
            hitSlop={24}
            activeOpacity={0.8}
            onPress={props.onPressMembers}
            style={[styles().roundButton, styles().infoButton]}
          >
            <Icon name="IconMoreInfo" width={13} height={13} style={styles().icon} />
          </PressableView>
        </View>
      )}
      <ScrollView
        bounces={false}
        tabIndex={0}
        style={styles().scrollView}
        contentContainerStyle={styles().body}
      >
        <View style={styles().logoRow}>
          <Icon
            name="LogoMemberQrcode"
            fallbackName="LogoHeader"
            style={{ color: rank?.hexValue || color('memberQrCode.logo'), ...ThemeConst.memberQrCodeLogo }}
          />
        </View>
        <View style={styles().card}>
          <MemberCode {...props} />
        </View>
      </ScrollView>
      <View style={styles().closeArea}>
        <PressableView
          role="button"
          aria-label={t('ui.alert.close')}
          hitSlop={20}
          activeOpacity={0.8}
          onPress={props.onClose}
          style={[styles().roundButton, styles().closeButton]}
        >
          <Icon name="IconCrossBold" width={22} height={22} style={styles().icon} />
        </PressableView>
      </View>
      <View style={styles().footer}>
        <Text
          aria-hidden
          style={[styles().switchLabel, { color: rank?.hexValue || color('memberQrCode.text') }]}
        >
          {switchLabel}
        </Text>
        <Switch
          label={switchLabel}
          value={props.defaultOpen}
          onValueChange={props.onDefaultOpenSettingChange}
        />
      </View>
    </View>
  );
}

function MemberCode({ user, loyaltyInformation }: MemberQrcodeViewProps) {
  const qrCodeValue = user.qrCodeData?.qrCodeValue || user.qrCodeValue;
  if (!qrCodeValue) return <Text style={styles().emptyText}>{t('screens.memberQrcode.empty')}</Text>;

  const hasClock = getThemeOption('enableClock', false);
  const codeExpiryText =
    getThemeOption('enableExpiresTime', false) && formatDate(user.qrCodeData?.expiresAt, 'L LT');
  const rankExpiryText =
    getThemeOption('enableRankExpiresTime', false) &&
    formatDate(loyaltyInformation.currentCustomerRankExpiresAt || user.currentCustomerRankExpiresAt);
  return (
    <>
      <View style={styles().code}>
        <QrCode value={qrCodeValue} size={204} ecl="L" quietZone={10} />
      </View>
      {user.membershipCode ? (
        <Text selectable style={[styles().membershipCode, { marginTop: hasClock ? 21 : 34 }]}>
          {user.membershipCode}
        </Text>
      ) : null}
      {hasClock && (
        <View style={styles().pill}>
          <Clock active style={styles().pillText} />
        </View>
      )}
      {codeExpiryText ? (
        <>
          <Text style={styles().note}>{t('screens.memberQrcode.qrCodeExpiresTimeNote')}</Text>
          <View style={styles().pill}>
            <Text style={styles().pillText}>{codeExpiryText}</Text>
          </View>
        </>
      ) : null}
      {rankExpiryText ? (
        <Text style={styles().note}>
          {t('screens.memberQrcode.rankExpiresTimeNote', { date: rankExpiryText })}
        </Text>
      ) : null}
    </>
  );
}
