import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  content: { padding: 16 },
}));

export const createPageCss = (bottomInset: number) => `
body { margin: 0; padding-bottom: ${32 + bottomInset}px; overflow-wrap: break-word; }
body > :first-child { margin-top: 0; }
table { width: 100%; border-collapse: collapse; }
th, td { padding: 12px 8px; border-bottom: 1px solid ${color('line')}; font-size: 15px; text-align: left; color: ${color('text')}; }
th { font-weight: bold; }`;
