export interface SharedFile {
  url: string;
  mimeType: string;
  /** The title of the sheet, on phones that show one. */
  title: string;
}
