import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => {
  const centredBoxStyle = {
    position: 'absolute',
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  } as const;
  return {
    row: { flexDirection: 'row', alignItems: 'center', gap: 20, padding: 20 },
    badge: {
      ...centredBoxStyle,
      width: 28,
      height: 28,
      borderRadius: 20,
      backgroundColor: color('background'),
    },
    badgeIcon: { color: color('dark') },
    overlay: { ...centredBoxStyle, top: 0, left: 0, opacity: 0.6, backgroundColor: color('background') },
    text: { fontSize: 16, lineHeight: 16, fontWeight: 'bold' },
  };
});
