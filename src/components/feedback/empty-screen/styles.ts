import { device } from '@/platform/device';
import { color, createStyleFactory, ScreenHeight, ThemeConst } from '@/theme';

/** The space that the icon needs above the text. */
const ICON_SPACE = 170;

export default createStyleFactory(({ hasIcon = false } = {}) => ({
  container: {
    flex: 1,
    alignItems: 'stretch',
    justifyContent: 'flex-start',
    backgroundColor: color('card.background') || color('background') || '#fff',
    // Let the content scroll if the browser window is too short.
    ...(device.os === 'web' && ({ overflowY: 'auto' } as object)),
  },
  content: {
    // Reduce the margin on small screens, so that the buttons stay visible.
    marginTop: Math.max(hasIcon ? ICON_SPACE : 24, Math.min(264, ScreenHeight() / 2 - 158)),
    paddingHorizontal: 40,
    alignItems: 'center',
  },
  icon: { position: 'absolute', left: 0, right: 0, bottom: '100%', marginBottom: 38, alignItems: 'center' },
  title: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 16,
    textAlign: 'center',
    marginBottom: 8,
    color: color('card.title') || color('text') || '#282828',
  },
  subtitle: {
    fontSize: 16,
    textAlign: 'center',
    color: color('card.content') || color('text') || '#282828',
    ...ThemeConst.FONT_OFFSET_FIX,
  },
  paragraph: {
    fontSize: 16,
    lineHeight: 50,
    textAlign: 'center',
    color: color('card.content') || color('text') || '#282828',
  },
  buttons: {
    width: 290,
    minHeight: 50,
    marginTop: 30,
    gap: 8,
    alignItems: 'stretch',
    justifyContent: 'center',
  },
}));
