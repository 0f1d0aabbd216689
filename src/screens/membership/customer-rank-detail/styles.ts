/*
 * Styles the rank detail page. The heading block's horizontal margin of -16 cancels the content's
 * padding of 16, so its background reaches both screen edges, while its own padding of 16 lines
 * the text up with the paragraphs again. Change these three values together.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('card.background') },
  content: { paddingHorizontal: 16, paddingBottom: 48 },
  header: { gap: 6, paddingVertical: 28 },
  name: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 24,
    fontWeight: 'bold',
    textAlign: 'center',
    color: color('card.title'),
  },
  subtitle: {
    fontSize: 14,
    lineHeight: 20,
    fontWeight: 'normal',
    textAlign: 'center',
    marginBottom: 0,
    color: color('card.content'),
  },
  headingBlock: {
    marginHorizontal: -16,
    marginBottom: 16,
    paddingHorizontal: 16,
    paddingVertical: 14,
    backgroundColor: color('list.sectionHeader.background'),
  },
  heading: { fontSize: 16, lineHeight: 20, color: color('list.sectionHeader.title') },
  paragraph: { marginBottom: 16, color: color('card.content') },
  item: { marginBottom: 6, color: color('card.content') },
}));
