/*
 * Builds the styles of one store row from two layout options. A vertical row puts a full-width
 * thumbnail above the text and has no separator, while a horizontal row puts a narrow thumbnail
 * beside the text and ends in a hairline.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

const THUMBNAIL_WIDTH = 100;
const GAP = 12;

/**
 * In a horizontal row with a thumbnail, the buttons line up with the text: padding, thumbnail and
 * gap take 16 + 100 + 12 = 128, and the buttons start at margin 112 + padding 16 = 128. Change the
 * paddings together.
 */
export default createStyleFactory(
  ({ isVertical, enableThumbnail }: { isVertical: boolean; enableThumbnail: boolean }) => ({
    item: isVertical
      ? {}
      : { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: color('list.item.separator') },
    pressable: { flexDirection: isVertical ? 'column' : 'row', gap: GAP, padding: 16 },
    radio: { width: 35, marginRight: -6, marginLeft: -6, alignItems: 'center', justifyContent: 'center' },
    thumbnail: {
      width: isVertical ? '100%' : THUMBNAIL_WIDTH,
      alignSelf: 'flex-start',
      borderRadius: isVertical ? 15 : 4,
      overflow: 'hidden',
    },
    details: isVertical ? { flexDirection: 'row', gap: GAP } : { flex: 1, gap: 6 },
    textColumn: { flexGrow: isVertical ? 1 : 0, flexShrink: 1, gap: 4 },
    name: {
      fontFamily: ThemeConst.fontFamilyTitle,
      fontSize: 16,
      fontWeight: 'bold',
      color: color('card.title'),
    },
    address: { fontSize: 14, color: color('card.content') },
    hours: { marginTop: 14 },
    disclosure: { width: 20, alignItems: 'center', justifyContent: 'center' },
    disclosureIcon: { color: color('list.item.icon') },
    buttons: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: 10,
      padding: 16,
      paddingTop: 0,
      marginLeft: !isVertical && enableThumbnail ? THUMBNAIL_WIDTH + GAP : 0,
    },
    button: { minHeight: 32, paddingVertical: 0, paddingHorizontal: 10 },
  }),
);
