/*
 * Computes the styles of one tab item from its label, focus and size options. Focus only switches
 * colours, whereas the label also changes the icon's size and margins. The big button is
 * positioned absolutely over the regular content.
 */
import { color, createStyleFactory } from '@/theme';

interface TabMenuItemStyleOptions {
  showLabel: boolean;
  /**
   * Sets the item's width to 72, the same as the button's, because an absolutely positioned child
   * doesn't widen its parent.
   */
  isBigButton?: boolean;
  focused: boolean;
}

export default createStyleFactory(({ showLabel, isBigButton = false, focused }: TabMenuItemStyleOptions) => {
  // With a label, the icon box takes 2 + 24 + 2 = 28 points of height. Without one, it takes 10 +
  // 28 + 4 = 42.
  const iconSize = showLabel ? 24 : 28;
  return {
    item: { alignItems: 'center', width: isBigButton ? 72 : undefined },
    iconBox: {
      width: iconSize,
      height: iconSize,
      marginTop: showLabel ? 2 : 10,
      marginBottom: showLabel ? 2 : 4,
      alignItems: 'center',
    },
    icon: {
      height: iconSize,
      color: color(focused ? 'bottomTabNavigator.iconActive' : 'bottomTabNavigator.icon'),
    },
    badge: { top: -3, right: -5, backgroundColor: color('bottomTabNavigatorBadge') },
    label: {
      fontSize: 11,
      color: color(focused ? 'bottomTabNavigator.labelActive' : 'bottomTabNavigator.label'),
    },
    // Hide the regular icon and label, but keep their space, because the big button covers them.
    invisible: { opacity: 0 },
    bigButton: {
      position: 'absolute',
      bottom: 6,
      zIndex: 10,
      width: 72,
      height: 72,
      borderRadius: 75,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: color('bottomTabNavigator.bigButton.background'),
      shadowColor: '#000',
      shadowOpacity: 0.1,
      shadowRadius: 6,
      shadowOffset: { width: 0, height: 0 },
      elevation: 6,
    },
    bigIcon: { color: color('bottomTabNavigator.bigButton.icon'), transform: [{ scale: 1.1 }] },
    bigBadge: { top: 17, right: 17, backgroundColor: color('bottomTabNavigatorBigButtonBadge') },
  };
});
