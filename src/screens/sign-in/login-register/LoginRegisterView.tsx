import { useState } from 'react';
import { Animated, Image, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { LinkButton } from '@/components/buttons/link-button/LinkButton';
import { LoadingOverlay } from '@/components/feedback/loading-views';
import type { PhoneValue } from '@/components/forms/phone-input';
import { Text } from '@/components/layout/text';
import { ImageBase64 } from '@/components/media/image-base64';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import { color, ThemeConst } from '@/theme';
import { FULL_SHEET_HEIGHT, INITIAL_SHEET_HEIGHT, PhoneSheet } from './PhoneSheet';
import styles from './styles';
import { TopbarRow, type TopbarRowProps } from './TopbarRow';

export interface LoginRegisterViewProps extends TopbarRowProps {
  /** The logo's label for screen readers. The screen has no visible title. */
  title: string;
  isFacebookLoginEnabled: boolean;
  isAppleLoginEnabled: boolean;
  /** Whether customers can sign in with a phone number, an e-mail address or both. */
  signInMethods: { phone: boolean; email: boolean };
  canRegisterByPhone: boolean;
  phone: PhoneValue;
  isLoginLoading: boolean;
  onChange: (phone: PhoneValue) => void;
  onContinue: () => void;
  onSignIn: () => void;
  onSignUp: () => void;
  onLoginWith: (provider: 'apple' | 'facebook') => void;
}

export function LoginRegisterView(props: LoginRegisterViewProps) {
  const { signInMethods, canRegisterByPhone, isLoginLoading, onSignIn, onSignUp, onLoginWith } = props;
  const { insets } = useWindow();
  const [isPhoneSheetOpen, setPhoneSheetOpen] = useState(false);
  const [sheetPosition] = useState(() => new Animated.Value(1));
  const [contentHeight, setContentHeight] = useState(0);
  const openPhoneSheet = () => setPhoneSheetOpen(true);
  const signInLabelKey =
    signInMethods.phone && signInMethods.email
      ? 'signInMobileEmail'
      : signInMethods.phone
        ? 'signInMobile'
        : 'signInEmail';

  return (
    <View style={styles().screen}>
      <Background />
      <View style={[styles().flexFill, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <TopbarRow {...props} />
        <View
          style={styles().flexFill}
          onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
        >
          <Logo title={props.title} sheetPosition={sheetPosition} contentHeight={contentHeight} />
          <View style={styles().buttons}>
            {props.isFacebookLoginEnabled && (
              <Button
                facebook
                iconName="IconFacebookLogo"
                title={t('screens.loginRegister.signFacebook')}
                onPress={() => onLoginWith('facebook')}
              />
            )}
            {props.isAppleLoginEnabled && (
              <Button
                apple
                iconName="IconAppleLogo"
                title={t('screens.loginRegister.signApple')}
                onPress={() => onLoginWith('apple')}
              />
            )}
            {(signInMethods.phone || signInMethods.email) && (
              <Button
                title={t(`screens.loginRegister.${signInLabelKey}`)}
                style={styles().loginButton}
                textStyle={styles().loginButtonText}
                onPress={signInMethods.email ? onSignIn : openPhoneSheet}
              />
            )}
            <View style={styles().divider}>
              <View style={styles().line} />
              <Text style={styles().text}>{t('screens.loginRegister.or')}</Text>
              <View style={styles().line} />
            </View>
            <LinkButton
              title={t('screens.loginRegister.signUp')}
              textStyle={styles().signUp}
              onPress={canRegisterByPhone ? openPhoneSheet : onSignUp}
            />
          </View>
          <View style={styles().bottomSpacer} />
        </View>
      </View>
      {isPhoneSheetOpen && (
        <PhoneSheet {...props} position={sheetPosition} onClosed={() => setPhoneSheetOpen(false)} />
      )}
      <LoadingOverlay loading={isLoginLoading} />
    </View>
  );
}

function Background() {
  if (!ThemeConst.loginBgImage) return null;
  return (
    <Image
      aria-hidden
      accessibilityIgnoresInvertColors
      source={{ uri: ThemeConst.loginBgImage }}
      style={styles().background}
    />
  );
}

interface LogoProps {
  title: string;
  sheetPosition: Animated.Value;
  contentHeight: number;
}

/**
 * Moves the logo up while the phone sheet opens. If the sheet would still cover the logo, also fades the logo
 * out.
 */
function Logo({ title, sheetPosition, contentHeight }: LogoProps) {
  const [logoAreaHeight, setLogoAreaHeight] = useState(0);
  const window = useWindow();
  const width = Math.min(Number(ThemeConst.logoWidth), window.width - 44);
  const height = (width / Math.max(Number(ThemeConst.logoWidth), 1)) * Number(ThemeConst.logoHeight);
  const logoOffset = Math.max(logoAreaHeight - (contentHeight - FULL_SHEET_HEIGHT) - height / 2, 0) / 2;
  const translateY = sheetPosition.interpolate({
    inputRange: [0, 0.5],
    outputRange: [-logoOffset, 0],
    extrapolate: 'clamp',
  });
  const isLogoCovered = (position: number) =>
    (logoAreaHeight + height) / 2 - logoOffset * (1 - 2 * position) >
    contentHeight + window.insets.bottom - FULL_SHEET_HEIGHT * (1 - position);
  const initialSheetPosition = 1 - INITIAL_SHEET_HEIGHT / FULL_SHEET_HEIGHT;
  const opacity = sheetPosition.interpolate({
    inputRange: [0, initialSheetPosition, 1],
    outputRange: [isLogoCovered(0) ? 0 : 1, isLogoCovered(initialSheetPosition) ? 0 : 1, 1],
  });
  return (
    <View
      accessible
      role="heading"
      aria-level={1}
      aria-label={title}
      style={styles().logo}
      onLayout={({ nativeEvent }) => setLogoAreaHeight(nativeEvent.layout.height)}
    >
      <Animated.View aria-hidden style={{ opacity, transform: [{ translateY }] }}>
        <ImageBase64
          uri={ThemeConst.logo}
          width={width}
          height={height}
          options={{ fill: color('loginRegister.logo') }}
        />
      </Animated.View>
    </View>
  );
}
