/*
 * Builds the styles of the add-on list in three factories: one for rows, note fields and loaders,
 * one for section headers and one for the badges that show how far a required choice is met. The
 * first takes no argument, while the other two take the state they draw, an error flag or a label
 * state, and choose theme colours from it. The factories have to be called to get styles, so
 * colours are looked up inside them and not in shared constants.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';
import { addAlpha } from '@/theme/color-functions';
import type { RequiredLabel } from './types';

/**
 * Rows, note fields and headers share this inset so that their contents line up on both sides.
 */
const HORIZONTAL_PADDING = 16;

/**
 * The right padding of noteInput equals the width of clearButton, so text doesn't run under the
 * button. Change the two together.
 */
export default createStyleFactory(() => ({
  separator: { backgroundColor: color('list.item.separator') },
  item: { backgroundColor: color('list.item.background') },
  disabled: { opacity: 0.5 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 10,
    paddingHorizontal: HORIZONTAL_PADDING,
  },
  stepperRow: { flexDirection: 'row', alignItems: 'center', paddingRight: HORIZONTAL_PADDING },
  rowWithStepper: { flex: 1 },
  thumbnail: { width: 60, borderRadius: 6, overflow: 'hidden' },
  textColumn: { flex: 1, gap: 4 },
  titleRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 2 },
  title: { flexShrink: 1, fontSize: 15, lineHeight: 20, color: color('card.title') },

  noteField: { paddingHorizontal: HORIZONTAL_PADDING, paddingBottom: 4 },
  noteInput: { paddingRight: 40 },
  clearButton: {
    position: 'absolute',
    top: 0,
    right: HORIZONTAL_PADDING,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
  clearIcon: { color: addAlpha(color('input.default.icon'), '55') },
  limitsHint: { marginTop: 8 },
  limitsHintText: { fontSize: 12, lineHeight: 17, color: color('card.info') },

  headerLoader: { width: '100%', height: 50 },
  itemLoader: { width: '100%', height: 70 },
}));

/**
 * In the error state the left border takes 3 of the 16 points of padding: 13 + 3 = 16, so the
 * title doesn't shift sideways when an error appears.
 */
export const headerStyles = createStyleFactory((error: boolean) => ({
  container: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 8,
    paddingVertical: 14,
    paddingLeft: error ? HORIZONTAL_PADDING - 3 : HORIZONTAL_PADDING,
    paddingRight: HORIZONTAL_PADDING,
    borderLeftWidth: error ? 3 : 0,
    borderLeftColor: color('list.sectionHeader.titleError'),
    backgroundColor: color(error ? 'list.sectionHeader.backgroundError' : 'list.sectionHeader.background'),
  },
  cautionIcon: { marginTop: 2, color: color('textError') },
  textColumn: { flex: 1, gap: 2 },
  title: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: 'bold',
    color: color(error ? 'textError' : 'list.sectionHeader.title'),
  },
  subtitle: {
    fontSize: 13,
    lineHeight: 18,
    color: color(error ? 'textError' : 'list.sectionHeader.subtitle'),
  },
}));

/**
 * Translates label states to theme key segments, which differ for "incompleteError". A new state
 * needs an entry here, because badgeStyles looks up each state without a fallback.
 */
const BADGE_COLORS = {
  optional: 'default',
  incomplete: 'incomplete',
  incompleteError: 'error',
  fulfilled: 'fulfilled',
} as const;

export const badgeStyles = createStyleFactory((state: RequiredLabel['state']) => ({
  badge: {
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 11,
    backgroundColor: color(`productAddons.requiredLabel.${BADGE_COLORS[state]}.background`),
  },
  text: {
    fontSize: 12,
    lineHeight: 16,
    color: color(`productAddons.requiredLabel.${BADGE_COLORS[state]}.text`),
  },
}));
