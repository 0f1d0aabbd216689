import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  bar: {
    alignItems: 'center',
    paddingTop: 16,
    paddingHorizontal: 16,
    paddingBottom: 9,
    backgroundColor: color('myPointsBar.background'),
  },
  title: { fontSize: 14, fontWeight: 'bold', color: color('myPointsBar.title') },
  balance: { flexDirection: 'row', alignItems: 'center' },
  points: { marginLeft: 5, fontSize: 20, fontWeight: 'bold', color: color('myPointsBar.points') },
  note: { fontSize: 12, textAlign: 'center', color: color('myPointsBar.pointsExpiryNote') },
  children: { alignSelf: 'stretch', marginTop: 10 },
}));
