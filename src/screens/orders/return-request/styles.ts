import { productReturnStyles } from '@/components/orders/returns/styles';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(
  () => ({
    packageTitle: {
      marginHorizontal: 16,
      paddingTop: 16,
      paddingBottom: 8,
      borderBottomWidth: 1,
      borderColor: color('list.item.separator'),
    },
    options: { gap: 12, paddingHorizontal: 16, paddingBottom: 20 },
    questionRow: { flexDirection: 'row', alignItems: 'center', gap: 16, marginBottom: -8 },
    questionText: { flex: 1, fontSize: 14, fontWeight: 'bold', color: color('card.title') },
    answerOption: { flexDirection: 'row', alignItems: 'center', gap: 8, minWidth: 56, minHeight: 44 },
    quantityInput: { width: 87 },
    remarkBox: { height: 117 },
    remarkInput: { paddingVertical: 10 },
    divider: { marginHorizontal: 16 },
    buttons: { gap: 12, padding: 16, paddingBottom: 0 },
  }),
  productReturnStyles,
);
