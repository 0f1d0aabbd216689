export interface Language {
  /** "zh-Hant-HK" */
  languageTag: string;
  /** "zh" */
  languageCode: string;
  /** "Hant" */
  scriptCode: string | null;
}

export interface Languages {
  /** In the person's order; never empty. */
  preferred(): Language[];
  /** Tells the system which language the person chose for the application. */
  remember(locale: string): void;
  /** Sets the page's language for screen readers and translators. */
  setPageLanguage(locale: string): void;
}
