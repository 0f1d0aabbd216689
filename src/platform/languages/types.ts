export interface Language {
  /** For example, "zh-Hant-HK". */
  languageTag: string;
  /** For example, "zh". */
  languageCode: string;
  /** For example, "Hant". */
  scriptCode: string | null;
}

export interface Languages {
  /** In the customer's order of preference. Never empty. */
  preferred(): Language[];
  /** Tells the system which language the customer has selected for this app. */
  remember(locale: string): void;
  /** Sets the page's language for screen readers and translators. */
  setPageLanguage(locale: string): void;
}
