import { contrast, getBgColor, getContrastColor, mix, withAlpha } from './color-functions';
import type { LayoutColors } from './layout-colors';

/** The colours of every kind of component and screen area, all made from the merged layout stage. */
export function getUi(c: LayoutColors) {
  const isDark = getContrastColor(c.background) === 'white';
  // A dark theme's accent may be dark too.
  const textOn = (fill: string) =>
    isDark && contrast(c.text, fill) > contrast(c.textInverse, fill) ? c.text : c.textInverse;
  const plain = (value: string, text = textOn(value)) => ({ background: value, border: value, text });
  // Areas that stand out from the background a little. The light ones would hide a dark theme's texts.
  const surface = isDark && contrast(c.light, c.text) < 4.5 ? mix(c.background, c.text, 0.08) : c.light;
  const accent = isDark ? c.textHighlight : c.primary;
  const strong = isDark ? c.text : c.dark;
  // A dark theme's inverse text is dark, so it cannot be read on black or on the fixed dark green.
  const textOnBlack = isDark ? c.text : c.textInverse;
  const successLabel = isDark ? '#7cc96b' : '#116400';
  // Scanners want dark on light.
  const scannable = { color: c.black, background: c.white };
  const stepLabel = isDark ? c.textInfo : '#575757';
  // The lighter accents of a dark theme would vanish on their own pale tint.
  const tinted = (value: string) => (isDark ? plain(value) : plain(getBgColor(value, 0.1), value));

  return {
    ...c,
    app: {
      background: c.background,
      header: { background: c.background, text: c.text, border: c.line, icon: c.text, logo: c.primary },
    },
    avatar: { icon: c.icon },
    badge: { background: c.primary, text: textOn(c.primary) },
    bottomPanel: { background: c.background, border: c.line },
    bottomSheet: {
      header: { background: c.background, border: c.border, closeIcon: c.text, text: c.text },
      footer: { background: c.background, border: c.border, text: c.text },
      body: { background: c.background, title: c.text, content: c.textAux },
      moveHandle: c.line,
    },
    bottomTabNavigator: {
      background: c.background,
      icon: c.icon,
      iconActive: c.iconActive,
      label: c.icon,
      labelActive: c.iconActive,
      bigButton: { background: c.primary, icon: c.icon },
    },
    button: {
      filled: plain(c.primary),
      filledDisable: plain(c.disable),
      secondary: plain(c.secondary),
      secondaryDisable: plain(c.disable),
      tertiary: plain(c.primary),
      tertiaryDisable: plain(c.disable),
      dark: plain(c.dark),
      darkDisable: plain(c.disable),
      outline: { background: c.background, border: c.text, text: c.text },
      outlineDisable: { background: c.background, border: c.disable, text: c.disable },
    },
    camera: { overlay: withAlpha(c.black, '80'), text: textOnBlack, title: textOnBlack },
    carousel: { dot: withAlpha(c.white, '27'), dotActive: c.primary, text: c.textInverse },
    card: {
      title: c.text,
      subtitle: c.textAux,
      content: c.textInfo,
      info: c.textAux,
      error: c.textError,
      border: c.line,
      background: c.background,
      activeBackground: c.primary,
      activeText: textOn(c.primary),
      thumbnail: { overlay: { background: c.background, text: c.textInverse } },
      label: {
        success: { background: successLabel, text: c.textInverse },
        pending: { background: c.pending, text: c.textInverse },
        disable: { background: c.gray500, text: c.textInverse },
        warning: { background: c.warning, text: c.textInverse },
        danger: { background: c.danger, text: c.textInverse },
      },
    },
    clock: c.danger,
    contentGroup: { header: { title: c.text, link: c.text }, text: c.text, icon: c.text },
    customLabel: {
      default: tinted(c.primary),
      info: plain(surface, c.textInfo),
      soldOut: plain(c.disable),
      a: tinted(c.success),
      b: plain(c.info),
      c: tinted(c.danger),
      d: tinted(c.warning),
    },
    dialog: {
      background: c.background,
      header: { text: c.text, border: c.line },
      body: { text: c.text, info: c.textAux },
      info: { background: surface, title: c.text, content: isDark ? c.textInfo : c.info },
    },
    favouriteButton: { on: c.favourite, off: c.light },
    floatingActionMenu: {
      mainButton: {
        default: { background: c.primary, icon: c.light },
        disable: { background: c.disable, icon: c.light },
      },
      button: {
        default: { background: c.light, icon: c.primary },
        disable: { background: c.light, icon: c.disable },
      },
      text: textOnBlack,
    },
    googleMap: { marker: c.primary, loadingIndicator: c.white },
    hrLine: { line: c.line, text: isDark ? c.textAux : c.line },
    infoBlock: { background: surface },
    input: {
      asterisk: c.danger,
      label: { text: c.text, disable: c.disable, error: c.danger },
      default: {
        background: c.background,
        border: c.border,
        text: c.text,
        icon: c.text,
        placeholder: c.secondary,
        hints: c.textAux,
        fill: c.primary,
        filledIcon: c.textInverse,
      },
      disable: {
        background: c.background,
        border: c.disable,
        text: c.disable,
        icon: c.disable,
        placeholder: c.disable,
        fill: c.disable,
        filledIcon: c.textInverse,
      },
      error: {
        background: c.background,
        border: c.danger,
        text: c.danger,
        icon: c.danger,
        placeholder: c.secondary,
        fill: c.primary,
        filledIcon: c.textInverse,
      },
      selectionList: {
        background: c.background,
        border: c.border,
        header: { text: c.text, icon: c.text },
        item: {
          background: c.background,
          backgroundActive: withAlpha(c.primary, '22'),
          text: c.text,
          textActive: c.textInverse,
          textSelected: accent,
          iconSelected: accent,
        },
      },
    },
    list: {
      background: surface,
      item: {
        activeBackground: c.primary,
        unreadBackground: surface,
        background: c.background,
        separator: c.line,
        icon: c.secondary,
      },
      sectionHeader: {
        background: surface,
        backgroundError: c.backgroundError,
        title: c.text,
        titleError: c.danger,
        subtitle: c.textAux,
        subtitleError: c.danger,
      },
      toolbar: { text: c.textInfo, icon: c.textInfo },
    },
    logo: c.primary,
    membershipCard: {
      logo: c.light,
      qrCode: isDark ? scannable : { background: c.light, color: c.text },
      text: c.light,
      reflector: c.light,
    },
    memberQrCode: {
      background: c.primary,
      logo: textOn(c.primary),
      text: textOn(c.primary),
      button: { background: c.background, icon: c.text, text: c.text },
      body: { background: c.background },
    },
    menu: { item: { text: c.textAux, textInverse: c.textInverse, activeIndicator: c.primary } },
    myPointsBar: {
      background: c.background,
      title: c.textInfo,
      points: c.text,
      pointsExpiryNote: c.textAux,
    },
    orderMethod: { name: accent, location: c.text, icon: c.text, panel: { title: c.text } },
    pointsExpiry: { item: { points: c.textImportant } },
    pointsHistory: { item: { points: c.textImportant } },
    productAddons: {
      requiredLabel: {
        default: { background: c.inactive, text: isDark ? c.text : c.textInfo },
        incomplete: { background: '#f9ebb7', text: '#be5500' },
        error: { background: c.danger, text: c.textInverse },
        fulfilled: { background: c.inactive, text: isDark ? c.text : c.textInfo },
      },
    },
    productDetail: { title: c.text, variantLabel: c.text },
    productPrice: { label: c.textAux, price: c.text, discountPrice: c.danger, divider: c.line },
    progressBar: { background: surface, fill: c.gray },
    qrCode: isDark ? scannable : { color: c.text, background: c.background },
    shipmentProgressBar: {
      done: { background: '#d7f3ba', icon: '#116400', label: stepLabel },
      doing: { background: '#ffd1ab', icon: '#FF6300', label: stepLabel },
      todo: { background: c.iconInactive, icon: c.white, label: c.disable },
      fail: { background: '#ffd1ab', icon: c.danger, label: c.danger },
    },
    starRating: { default: c.iconInactive, selected: strong },
    swatchPicker: { borderSelected: c.primary, borderForWhite: c.line },
    switch: { on: strong, off: c.disable },
    toast: {
      default: { background: isDark ? c.gray700 : withAlpha(c.black, '80'), text: textOnBlack },
      warning: { background: withAlpha(c.warning, 'dd'), text: isDark ? c.textInverse : c.text },
      error: { background: withAlpha(c.danger, 'dd'), text: c.textInverse },
    },
    topTabBar: {
      background: c.background,
      indicator: c.primary,
      label: { active: c.text, inactive: c.textAux },
    },
    apple: { background: c.white, text: c.black },
    facebook: { background: '#1877f2', text: c.white },
    loginRegister: {
      background: isDark ? c.background : c.dark,
      logo: c.primary,
      text: isDark ? c.text : c.textInverse,
      loginButton: { background: c.gray500, border: c.gray500, text: c.textInverse },
    },
  };
}

export type UiColors = ReturnType<typeof getUi>;
