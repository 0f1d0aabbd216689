export interface Language {
  /** For example, "zh-Hant-HK". */
  languageTag: string;
  /** For example, "zh". */
  languageCode: string;
  /** For example, "Hant". */
  scriptCode: string | null;
}

export interface Languages {
  /** Returns the customer's languages in order of preference. Never returns an empty list. */
  preferred(): Language[];
  /**
   * Saves the selected language in the system's settings for this app. Does nothing on Android and in
   * browsers.
   */
  remember(locale: string): void;
  /** Sets the page's language for screen readers and translation tools. */
  setPageLanguage(locale: string): void;
}
