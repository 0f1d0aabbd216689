import type { ThemeVariables } from '@/theme';

/** The themes that the toolbar of the development screen offers. */
export const sampleThemes: Record<string, ThemeVariables> = {
  Light: {
    colors: {
      base: {
        primary: '#fecf0a',
        secondary: '#b3b3b3',
        disable: '#dcdcdc',
        info: '#676767',
        gray500: '#9b9b9b',
        pending: '#ffc107',
        warning: '#ee9f5c',
      },
    },
  },
  Dark: {
    colors: {
      base: {
        primary: '#9a3b26',
        secondary: '#6f6f6f',
        disable: '#6f6f6f',
        info: '#5c5c5c',
        gray500: '#6b6b6b',
        pending: '#8a5a00',
        warning: '#a3500f',
      },
      layout: { border: '#8e8e8e' },
      ui: { hrLine: { text: '#6b6b6b' }, toast: { warning: { background: '#a3500f', text: '#ffffff' } } },
    },
  },
};
