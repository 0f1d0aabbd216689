/*
 * Derives the colours of the app's components from a flat set of layout colours. `getUi` first
 * decides whether the main background is dark, then prepares helpers and shared colours that
 * depend on that decision, and finally builds one nested object from them. It keeps no state, so
 * `buildColors` can call it again for each new theme. `buildColors` then merges the server's
 * overrides into the result and passes it to `getElements`. The nested keys become the paths that
 * `color` accepts, so renaming a key also affects callers and the server's overrides.
 */
import { addAlpha, getBgColor, getContrast, getContrastColor, mixColors } from './color-functions';
import type { LayoutColors } from './layout-colors';

/** Returns the colours of all components and screen areas, derived from the layout colours. */
export function getUi(c: LayoutColors) {
  // A background that needs white as its contrast colour is dark, such as '#101014'. Only the main
  // background decides this, so a dark primary colour doesn't turn a light theme into a dark one.
  // In a light theme, `getTextColorOn` returns `textInverse` without measuring any contrast.
  const isDark = getContrastColor(c.background) === 'white';
  // In a dark theme, a filled area can be dark too, so use the text colour with the higher contrast.
  const getTextColorOn = (fill: string) =>
    isDark && getContrast(c.text, fill) > getContrast(c.textInverse, fill) ? c.text : c.textInverse;
  // The default for `text` is worked out from `fill` when the caller passes no text colour. In a
  // light theme, `getFilledColors('#123456')` gives that colour as background and border, with
  // `textInverse` as the text. Pass `text` explicitly if the text has a colour of its own, as the
  // tinted labels do in a light theme. Each call returns a new object, so two groups with the same
  // fill can be changed separately.
  const getFilledColors = (fill: string, text = getTextColorOn(fill)) => ({
    background: fill,
    border: fill,
    text,
  });
  // The background of areas that stand out slightly. In a dark theme, text may be unreadable on `light`, so
  // use a lighter shade of the main background instead.
  const surfaceColor =
    isDark && getContrast(c.light, c.text) < 4.5 ? mixColors(c.background, c.text, 0.08) : c.light;
  // Used for text and icons that have no fill of their own, such as the order method's name and
  // the selected entry of a list. A brand's primary colour can itself be dark: '#5b2a86' would be
  // hard to read on '#101014', so a dark theme uses the highlight colour for text.
  const accentColor = isDark ? c.textHighlight : c.primary;
  // Marks the selected stars and a switch that is on. On a dark background, `dark` would hardly
  // stand out, so the text colour replaces it.
  const emphasisColor = isDark ? c.text : c.dark;
  // In a dark theme, `textInverse` is dark and would be unreadable on black and on dark green. Use light text
  // on black, and a lighter green for labels.
  const textColorOnBlack = isDark ? c.text : c.textInverse;
  // The success label puts `textInverse` on this colour, so the two must contrast: light text on
  // the dark green, dark text on the light green. The `done` step of the shipment progress bar
  // repeats '#116400' for its icon and doesn't follow a change made here.
  const successLabelBackground = isDark ? '#7cc96b' : '#116400';
  // Scanners need dark QR codes on a light background.
  const qrCodeColors = { color: c.black, background: c.white };
  // These step labels are drawn on the main background and not on the pale fill of their step, so
  // they have to follow the theme although the fills are fixed.
  const stepLabelColor = isDark ? c.textInfo : '#575757';
  // The accent colours of a dark theme are light, so they would be unreadable on a pale tint. Use them as the
  // background instead.
  const getTintedColors = (accent: string) =>
    isDark ? getFilledColors(accent) : getFilledColors(getBgColor(accent, 0.1), accent);

  // The layout colours come first and stay at the top level, so `color('primary')` works next to
  // `color('button.filled.text')`. A group with the same name as a layout colour would replace it.
  // The two-digit suffixes passed to `addAlpha` are hexadecimal opacities: '80' is 128 / 255,
  // about 50%, '27' about 15%, '22' about 13% and 'dd' about 87%. With white as '#ffffff', the
  // carousel dot becomes '#ffffff27'. Colours written as literals here don't follow the palette
  // and only change through an override.
  return {
    ...c,
    app: {
      background: c.background,
      header: { background: c.background, text: c.text, border: c.line, icon: c.text, logo: c.primary },
    },
    avatar: { icon: c.icon },
    badge: { background: c.primary, text: getTextColorOn(c.primary) },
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
      filled: getFilledColors(c.primary),
      filledDisable: getFilledColors(c.disable),
      secondary: getFilledColors(c.secondary),
      secondaryDisable: getFilledColors(c.disable),
      tertiary: getFilledColors(c.primary),
      tertiaryDisable: getFilledColors(c.disable),
      dark: getFilledColors(c.dark),
      darkDisable: getFilledColors(c.disable),
      outline: { background: c.background, border: c.text, text: c.text },
      outlineDisable: { background: c.background, border: c.disable, text: c.disable },
    },
    camera: { overlay: addAlpha(c.black, '80'), text: textColorOnBlack, title: textColorOnBlack },
    carousel: { dot: addAlpha(c.white, '27'), dotActive: c.primary, text: c.textInverse },
    card: {
      title: c.text,
      subtitle: c.textAux,
      content: c.textInfo,
      info: c.textAux,
      error: c.textError,
      border: c.line,
      background: c.background,
      activeBackground: c.primary,
      activeText: getTextColorOn(c.primary),
      thumbnail: { overlay: { background: c.background, text: c.textInverse } },
      label: {
        success: { background: successLabelBackground, text: c.textInverse },
        pending: { background: c.pending, text: c.textInverse },
        disable: { background: c.gray500, text: c.textInverse },
        warning: { background: c.warning, text: c.textInverse },
        danger: { background: c.danger, text: c.textInverse },
      },
    },
    clock: c.danger,
    contentGroup: { header: { title: c.text, link: c.text }, text: c.text, icon: c.text },
    customLabel: {
      default: getTintedColors(c.primary),
      info: getFilledColors(surfaceColor, c.textInfo),
      soldOut: getFilledColors(c.disable),
      a: getTintedColors(c.success),
      b: getFilledColors(c.info),
      c: getTintedColors(c.danger),
      d: getTintedColors(c.warning),
    },
    dialog: {
      background: c.background,
      header: { text: c.text, border: c.line },
      body: { text: c.text, info: c.textAux },
      info: { background: surfaceColor, title: c.text, content: isDark ? c.textInfo : c.info },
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
      text: textColorOnBlack,
    },
    googleMap: { marker: c.primary, loadingIndicator: c.white },
    hrLine: { line: c.line, text: isDark ? c.textAux : c.line },
    infoBlock: { background: surfaceColor },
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
          backgroundActive: addAlpha(c.primary, '22'),
          text: c.text,
          textActive: c.textInverse,
          textSelected: accentColor,
          iconSelected: accentColor,
        },
      },
    },
    list: {
      background: surfaceColor,
      item: {
        activeBackground: c.primary,
        unreadBackground: surfaceColor,
        background: c.background,
        separator: c.line,
        icon: c.secondary,
      },
      sectionHeader: {
        background: surfaceColor,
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
      qrCode: isDark ? qrCodeColors : { background: c.light, color: c.text },
      text: c.light,
      reflector: c.light,
    },
    memberQrCode: {
      background: c.primary,
      logo: getTextColorOn(c.primary),
      text: getTextColorOn(c.primary),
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
    orderMethod: { name: accentColor, location: c.text, icon: c.text, panel: { title: c.text } },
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
    progressBar: { background: surfaceColor, fill: c.gray },
    qrCode: isDark ? qrCodeColors : { color: c.text, background: c.background },
    shipmentProgressBar: {
      done: { background: '#d7f3ba', icon: '#116400', label: stepLabelColor },
      doing: { background: '#ffd1ab', icon: '#FF6300', label: stepLabelColor },
      todo: { background: c.iconInactive, icon: c.white, label: c.disable },
      fail: { background: '#ffd1ab', icon: c.danger, label: c.danger },
    },
    starRating: { default: c.iconInactive, selected: emphasisColor },
    swatchPicker: { borderSelected: c.primary, borderForWhite: c.line },
    switch: { on: emphasisColor, off: c.disable },
    toast: {
      default: { background: isDark ? c.gray700 : addAlpha(c.black, '80'), text: textColorOnBlack },
      warning: { background: addAlpha(c.warning, 'dd'), text: isDark ? c.textInverse : c.text },
      error: { background: addAlpha(c.danger, 'dd'), text: c.textInverse },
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

/**
 * Inferred from the returned object, so a new colour is added to this type, to `ThemeColors` and
 * to the allowed `ColorPath` values without further edits. Each leaf must be a string, because
 * `ColorPath` ends a path at a string.
 */
export type UiColors = ReturnType<typeof getUi>;
