/*
 * Styles for the reviews section, its cards and its form, built on a shared text style that single
 * entries then adjust.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  const textStyle = { fontSize: 14, lineHeight: 20 };
  // Entries that spread `textStyle` must put their own values after it: `input` ends up with size
  // 16 and line height 22, not 14 and 20. The `avatar` radius of 18 is half the avatar size of 36,
  // which makes it a circle. One line of input needs 22 + 16 + 1 = 39, so `minHeight` rounds it up
  // to 40, and a second line makes the field grow. `focusedInput` changes only the colour, so
  // focusing doesn't move the layout.
  return {
    loading: { height: 160 },
    block: {
      paddingHorizontal: 16,
      paddingTop: 20,
      paddingBottom: 24,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: color('list.item.separator'),
    },
    title: { fontSize: 20 },
    failure: { marginTop: 8 },
    emptyText: { ...textStyle, color: color('card.title') },
    moreButton: { alignSelf: 'flex-start', paddingVertical: 8 },
    moreButtonText: { ...textStyle, color: color('card.title'), textDecorationLine: 'underline' },

    card: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 10, paddingVertical: 12 },
    avatar: { borderRadius: 18, overflow: 'hidden', backgroundColor: color('light') },
    content: { flex: 1, rowGap: 4 },
    reviewer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
    alias: { ...textStyle, fontWeight: 'bold', color: color('card.title') },
    comment: { ...textStyle, color: color('card.content') },
    date: { ...textStyle, fontSize: 12, color: color('card.info') },

    signIn: { marginTop: 12 },
    form: { marginTop: 16, rowGap: 12 },
    stars: { flexWrap: 'wrap', columnGap: 8 },
    commentRow: { flexDirection: 'row', alignItems: 'flex-end', columnGap: 12 },
    input: {
      ...textStyle,
      fontFamily: ThemeConst.fontFamilyNormal,
      flex: 1,
      minHeight: 40,
      paddingVertical: 8,
      fontSize: 16,
      lineHeight: 22,
      color: color('input.default.text'),
      borderBottomWidth: 1,
      borderBottomColor: color('input.default.border'),
    },
    focusedInput: { borderBottomColor: color('input.default.text') },
  };
});
