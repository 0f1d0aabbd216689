import { productReturnStyles } from '@/components/orders/returns/styles';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(
  () => ({
    request: {
      gap: 4,
      marginTop: 8,
      paddingVertical: 12,
      paddingHorizontal: 16,
      borderTopWidth: 1,
      borderBottomWidth: 1,
      borderColor: color('list.item.separator'),
      backgroundColor: color('list.sectionHeader.background'),
    },
    requestTitle: { fontSize: 14, fontWeight: 'bold', color: color('card.title') },
    requestText: { fontSize: 12, color: color('card.title') },
    line: { gap: 4, padding: 16 },
    imageBox: { alignItems: 'center', marginBottom: 12 },
    image: { width: 202, height: 252, borderRadius: 4, backgroundColor: color('list.background') },
    title: { fontSize: 14, fontWeight: 'bold', color: color('card.title') },
    subtitle: { fontSize: 14, color: color('card.subtitle') },
    detail: { fontSize: 13, color: color('card.content') },
  }),
  productReturnStyles,
);
