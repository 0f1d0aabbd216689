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
import { FIRST_STOP, FULL_SHEET, PhoneSheet } from './PhoneSheet';
import styles from './styles';
import { TopbarRow, type TopbarRowProps } from './TopbarRow';

export interface LoginRegisterViewProps extends TopbarRowProps {
  /** Only spoken: the logo stands in its place. */
  title: string;
  isFacebookLoginEnabled: boolean;
  isAppleLoginEnabled: boolean;
  /** What a customer can sign in with. */
  login: { phone: boolean; email: boolean };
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
  const { login, canRegisterByPhone, isLoginLoading, onSignIn, onSignUp, onLoginWith } = props;
  const { insets } = useWindow();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const [sheetPosition] = useState(() => new Animated.Value(1));
  const [areaHeight, setAreaHeight] = useState(0);
  const openSheet = () => setSheetOpen(true);
  const way = login.phone && login.email ? 'signInMobileEmail' : login.phone ? 'signInMobile' : 'signInEmail';

  return (
    <View style={styles().screen}>
      <Background />
      <View style={[styles().page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <TopbarRow {...props} />
        <View style={styles().page} onLayout={({ nativeEvent }) => setAreaHeight(nativeEvent.layout.height)}>
          <Logo title={props.title} sheetPosition={sheetPosition} areaHeight={areaHeight} />
          <View style={[styles().buttons, { marginBottom: areaHeight * 0.07 }]}>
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
            {(login.phone || login.email) && (
              <Button
                title={t(`screens.loginRegister.${way}`)}
                style={styles().loginButton}
                textStyle={styles().loginButtonText}
                onPress={login.email ? onSignIn : openSheet}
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
              onPress={canRegisterByPhone ? openSheet : onSignUp}
            />
          </View>
        </View>
      </View>
      {isSheetOpen && <PhoneSheet {...props} position={sheetPosition} onClosed={() => setSheetOpen(false)} />}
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
  areaHeight: number;
}

/** Moves up out of the way of the opening sheet, and fades where a short window leaves it no space. */
function Logo({ title, sheetPosition, areaHeight }: LogoProps) {
  const [blockHeight, setBlockHeight] = useState(0);
  const window = useWindow();
  const width = Math.min(Number(ThemeConst.logoWidth), window.width - 44);
  const height = (width / Math.max(Number(ThemeConst.logoWidth), 1)) * Number(ThemeConst.logoHeight);
  const lift = Math.max(blockHeight - (areaHeight - FULL_SHEET) - height / 2, 0) / 2;
  const translateY = sheetPosition.interpolate({
    inputRange: [0, 0.5],
    outputRange: [-lift, 0],
    extrapolate: 'clamp',
  });
  const isCovered = (position: number) =>
    (blockHeight + height) / 2 - lift * (1 - 2 * position) >
    areaHeight + window.insets.bottom - FULL_SHEET * (1 - position);
  const firstStop = 1 - FIRST_STOP / FULL_SHEET;
  const opacity = sheetPosition.interpolate({
    inputRange: [0, firstStop, 1],
    outputRange: [isCovered(0) ? 0 : 1, isCovered(firstStop) ? 0 : 1, 1],
  });
  return (
    <View
      accessible
      role="heading"
      aria-level={1}
      aria-label={title}
      style={styles().logo}
      onLayout={({ nativeEvent }) => setBlockHeight(nativeEvent.layout.height)}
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
