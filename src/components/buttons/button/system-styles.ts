import { __CONF__ } from '@/core/config';
import { styleFactory } from '@/theme';

interface SystemColors {
  COLOR_BUTTON_BG?: string;
  COLOR_BUTTON_BORDER?: string;
  COLOR_BUTTON_TEXT?: string;
}

/** Styles for the buttons of system screens, which can open before the theme has loaded. */
export const systemButtonStyles = styleFactory((colors: SystemColors = {}) => ({
  button: {
    width: 290,
    backgroundColor: colors.COLOR_BUTTON_BG || __CONF__.DEFAULT_COLOR_BUTTON_BG,
    borderColor: colors.COLOR_BUTTON_BORDER || __CONF__.DEFAULT_COLOR_BUTTON_BORDER,
  },
  text: { color: colors.COLOR_BUTTON_TEXT || __CONF__.DEFAULT_COLOR_BUTTON_TEXT },
}));
