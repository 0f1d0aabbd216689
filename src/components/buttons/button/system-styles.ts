import { __CONF__ } from '@/core/config';
import { isEmpty } from '@/core/json';
import { SystemSettingService } from '@/core/settings';
import { color, createStyleFactory } from '@/theme';

interface SystemButtonColors {
  COLOR_BUTTON_BG?: string;
  COLOR_BUTTON_BORDER?: string;
  COLOR_BUTTON_TEXT?: string;
}

/** Returns the theme's button colours, or the build's default colours until the theme has loaded. */
function getDefaultColors(): SystemButtonColors {
  if (isEmpty(SystemSettingService.getThemeConfig('variables'))) {
    return {
      COLOR_BUTTON_BG: __CONF__.DEFAULT_COLOR_BUTTON_BG,
      COLOR_BUTTON_BORDER: __CONF__.DEFAULT_COLOR_BUTTON_BORDER,
      COLOR_BUTTON_TEXT: __CONF__.DEFAULT_COLOR_BUTTON_TEXT,
    };
  }
  return {
    COLOR_BUTTON_BG: color('button.filled.background'),
    COLOR_BUTTON_BORDER: color('button.filled.border'),
    COLOR_BUTTON_TEXT: color('button.filled.text'),
  };
}

/** Styles for buttons on system screens, which can open before the theme has loaded. */
export const systemButtonStyles = createStyleFactory((colors: SystemButtonColors = {}) => {
  const defaultColors = getDefaultColors();
  return {
    button: {
      width: 290,
      maxWidth: '100%',
      backgroundColor: colors.COLOR_BUTTON_BG || defaultColors.COLOR_BUTTON_BG,
      borderColor: colors.COLOR_BUTTON_BORDER || defaultColors.COLOR_BUTTON_BORDER,
    },
    text: { color: colors.COLOR_BUTTON_TEXT || defaultColors.COLOR_BUTTON_TEXT },
  };
});
