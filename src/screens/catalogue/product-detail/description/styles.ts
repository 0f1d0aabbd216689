import { styleFactory } from '@/theme';

export default styleFactory(() => ({
  part: { paddingHorizontal: 16, marginBottom: 24 },
  more: { marginTop: 12 },
  waiting: { height: 120 },
  page: { flex: 1 },
  // Laid out all the same, so that its height can be measured.
  hidden: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, opacity: 0 },
}));
