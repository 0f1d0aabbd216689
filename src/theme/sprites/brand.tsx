import { __CONF__ } from '@/core/config';
import { color } from '../theme-const';
import { getFittingFontSize, WORDMARK } from '../wordmark';
import { createSprite } from './create-sprite';
import { Circle, G, Path, Rect, Text } from './shapes';

const { APP_NAME: appName } = __CONF__;
const { width, height, strokeWidth } = WORDMARK;

/** Renders text that is centred on the given point. */
const renderText = (text: string, size: number, [x, y]: [number, number], tint: string) => (
  <Text x={x} y={y + 0.35 * size} fontSize={size} textAnchor="middle" fill={tint}>
    {text}
  </Text>
);

export const LogoHeader = createSprite(width, height, (tint) =>
  appName === WORDMARK.name ? (
    <Path d={WORDMARK.path} stroke={tint} strokeWidth={strokeWidth} strokeLinejoin="bevel" />
  ) : (
    renderText(appName, getFittingFontSize(appName, width, 24), [width / 2, height / 2], tint)
  ),
);
export const LogoMemberQrcode = LogoHeader;

export const LogoMembershipCard = createSprite(80, 80, (tint) => (
  <G>
    <Circle cx={40} cy={40} r={38} stroke={tint} strokeWidth={2.5} />
    {appName === WORDMARK.name ? (
      <Path d={WORDMARK.initials} stroke={tint} strokeWidth={2.5} strokeLinejoin="bevel" />
    ) : (
      renderText([...appName][0]!, 40, [40, 40], tint)
    )}
  </G>
));

/** The illustration for empty states. */
export const LogoNotExist = createSprite(160, 140, (tint) => (
  <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={2.5}>
    <Circle cx={80} cy={68} r={62} fill={color('light')} />
    <Path d="M46 52h68l6 66a6 6 0 0 1-6 6H46a6 6 0 0 1-6-6z" fill={color('background')} stroke={tint} />
    <Path d="M62 64V44a18 18 0 0 1 36 0v20" stroke={tint} />
    <Path d="M66 84v3M94 84v3M70 99q10 8 20 0" stroke={tint} />
    <Path d="M136 34v12M130 40h12M22 60v8M18 64h8" stroke={color('primary')} />
    <Circle cx={128} cy={18} r={3} fill={color('primary')} />
  </G>
));

export const IconAssignOrderSuccess = createSprite(200, 200, (tint) => (
  <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={3.5}>
    <Circle cx={100} cy={100} r={86} fill={color('light')} />
    <Path
      d="M60 44h80v112l-10-8-10 8-10-8-10 8-10-8-10 8-10-8-10 8z"
      fill={color('background')}
      stroke={tint}
    />
    <Path d="M76 68h48M76 84h48M76 100h24" stroke={color('line')} />
    <Circle cx={138} cy={132} r={26} fill={color('primary')} />
    <Path d="M126 133l9 9 16-18" stroke={color('textInverse')} strokeWidth={5} />
    <Path d="M38 58v12M32 64h12M166 52v10M161 57h10" stroke={color('primary')} />
  </G>
));

/** Returns an SVG path for the notches along the edge of a coupon. */
const getNotchPath = (y: number) =>
  Array.from({ length: 19 }, (_, index) => `M${index * 20 + 5} ${y}a5 5 0 0 0 10 0`).join('');

export const MaskCouponDetailTop = createSprite(375, 12, (tint) => (
  <G fill={tint}>
    <Path d={`M0 0h375v12H0z${getNotchPath(0)}`} fillRule="evenodd" />
  </G>
));

export const MaskCouponDetailBottom = createSprite(375, 12, (tint) => (
  <Path
    d={`M0 0h375v12H0z${getNotchPath(12).replaceAll(' 0 0 0 ', ' 0 0 1 ')}`}
    fill={tint}
    fillRule="evenodd"
  />
));

const APPLE_PATH =
  'M12.1 7.1c.9 0 2-1 3.7-.9 1.5.1 2.9.7 3.8 2-3.3 2.1-2.8 6.6.7 8-.9 2.4-2.7 5.3-4.6 5.3-1.3 0-1.7-.8-3.3-.8s-2.1.8-3.3.8C6.5 21.5 3.7 16.6 3.7 12.6c0-4 2.5-6.3 5-6.3 1.5 0 2.5.8 3.4.8z';

export const IconAppleLogo = createSprite(24, 24, (tint) => (
  <G fill={tint}>
    <Path d={APPLE_PATH} />
    <Path d="M11.9 5.6c-.2-2.2 1.5-4.2 3.7-4.5.2 2.3-1.5 4.4-3.7 4.5z" />
  </G>
));

export const IconFacebookLogo = createSprite(24, 24, (tint) => (
  <Path
    d="M13.7 22v-8.7h3l.5-3.6h-3.5V7.5c0-1.1.4-1.8 1.9-1.8h1.8V2.5c-.4-.1-1.5-.2-2.7-.2-2.8 0-4.6 1.7-4.6 4.7v2.7H7v3.6h3.1V22z"
    fill={tint}
  />
));

const CardBackground = ({ fill = '#ffffff' }: { fill?: string }) => (
  <Rect x={0.5} y={0.5} width={37} height={23} rx={3.5} fill={fill} stroke="#d9d9d9" />
);

export const PaymentIconVisa = createSprite(38, 24, () => (
  <G>
    <CardBackground />
    <Path
      d="M5.5 8.5l2.6 7.5L12 8.5M15 8.5l-1.6 7.5M22.6 9.6c-1.4-1.2-4.4-1-4.5.9-.1 1.8 3.5 1.5 3.2 3.5-.3 2.2-3.5 2-4.7.8M24 16l5-7.5 1.8 7.5M26 13.6h4"
      stroke="#1a1f71"
      strokeWidth={1.9}
      strokeLinejoin="bevel"
    />
  </G>
));

export const PaymentIconMastercard = createSprite(38, 24, () => (
  <G>
    <CardBackground />
    <Circle cx={15} cy={12} r={7} fill="#eb001b" />
    <Circle cx={23} cy={12} r={7} fill="#f79e1b" />
    <Path d="M19 6.255a7 7 0 0 1 0 11.49a7 7 0 0 1 0-11.49z" fill="#ff5f00" />
  </G>
));

export const PaymentIconJcb = createSprite(38, 24, () => (
  <G>
    <CardBackground />
    {['#0b4ea2', '#d6001c', '#008c44'].map((fill, index) => (
      <Path key={fill} d={`M${9 + index * 7} 20V7a3 3 0 0 1 3-3h3v13a3 3 0 0 1-3 3z`} fill={fill} />
    ))}
    <Path
      d="M13.2 9.5v4a1.5 1.5 0 0 1-3 0M20.2 10.2c-2.2-1-3.4.3-3.4 1.8s1.2 2.8 3.4 1.8M24.3 9.7v4.6h1.7a1.15 1.15 0 0 0 0-2.3h-1.7h1.5a1.15 1.15 0 0 0 0-2.3z"
      stroke="#ffffff"
      strokeWidth={1.1}
    />
  </G>
));

export const IconPaymentApplePay = createSprite(38, 24, () => (
  <G>
    <CardBackground />
    <G fill="#000000" transform="translate(4.5 6.2) scale(0.46)">
      <Path d={APPLE_PATH} />
      <Path d="M11.9 5.6c-.2-2.2 1.5-4.2 3.7-4.5.2 2.3-1.5 4.4-3.7 4.5z" />
    </G>
    <Path
      d="M18 16.2V8.3h2.3a2.3 2.3 0 0 1 0 4.6H18M28 16.2v-5M28 13.7a2 2.3 0 1 1-4 0a2 2.3 0 1 1 4 0M30 11.2l2 4.8M34 11.2l-2.3 6c-.4 1-.8 1.3-1.7 1.2"
      stroke="#000000"
      strokeWidth={1.2}
    />
  </G>
));

export const PaymentIconCreditCard = createSprite(38, 24, (tint) => (
  <G>
    <Rect x={1} y={1} width={36} height={22} rx={3.5} stroke={tint} strokeWidth={1.5} />
    <Path d="M1 8h36" stroke={tint} strokeWidth={3} />
    <Path d="M6 17h8M28 17h4" stroke={tint} strokeWidth={1.5} strokeLinecap="round" />
  </G>
));

/** A map pin. Its tip, at the bottom centre of the icon, marks the location. */
export const IconMapMarker = createSprite(28, 35, (tint) => (
  <Path
    d="M14 35C12.5 33 1 21.5 1 13.5a13 13 0 0 1 26 0C27 21.5 15.5 33 14 35zM14 8.5a5 5 0 1 0 0 10a5 5 0 1 0 0-10z"
    fill={tint}
    fillRule="evenodd"
  />
));

/** Shown for customers who have no profile picture. */
export const IconAvatar = createSprite(24, 24, (tint) => (
  <G fill={tint}>
    <Circle cx={12} cy={12} r={12} fillOpacity={0.2} />
    <Circle cx={12} cy={9.5} r={4} />
    <Path d="M4.2 21.1a8.2 7.2 0 0 1 15.6 0a12 12 0 0 1-15.6 0z" />
  </G>
));
