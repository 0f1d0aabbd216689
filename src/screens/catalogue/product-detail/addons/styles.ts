import { color, createStyleFactory, ThemeConst } from '@/theme';
import { withAlpha } from '@/theme/color-functions';
import type { RequiredLabel } from './types';

const SIDE = 16;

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
    paddingHorizontal: SIDE,
  },
  stepperRow: { flexDirection: 'row', alignItems: 'center', paddingRight: SIDE },
  beforeStepper: { flex: 1 },
  thumbnail: { width: 60, borderRadius: 6, overflow: 'hidden' },
  texts: { flex: 1, gap: 4 },
  titleLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 2 },
  title: { flexShrink: 1, fontSize: 15, lineHeight: 20, color: color('card.title') },

  remark: { paddingHorizontal: SIDE, paddingBottom: 4 },
  remarkInput: { paddingRight: 40 },
  clear: {
    position: 'absolute',
    top: 0,
    right: SIDE,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
  clearIcon: { color: withAlpha(color('input.default.icon'), '55') },
  notes: { marginTop: 8 },
  note: { fontSize: 12, lineHeight: 17, color: color('card.info') },

  headerLoader: { width: '100%', height: 50 },
  itemLoader: { width: '100%', height: 70 },
}));

export const headerStyles = createStyleFactory((error: boolean) => ({
  container: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 8,
    paddingVertical: 14,
    paddingLeft: error ? SIDE - 3 : SIDE,
    paddingRight: SIDE,
    borderLeftWidth: error ? 3 : 0,
    borderLeftColor: color('list.sectionHeader.titleError'),
    backgroundColor: color(error ? 'list.sectionHeader.backgroundError' : 'list.sectionHeader.background'),
  },
  caution: { marginTop: 2, color: color('textError') },
  texts: { flex: 1, gap: 2 },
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
