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
  /** Tells the system which language the application speaks from now on. */
  remember(locale: string): void;
}
