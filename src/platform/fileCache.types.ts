/** How a file is handed to the system. */
export interface FileSharing {
  /** What whoever keeps the file sees. */
  name: string;
  mimeType: string;
  /** Apple's name of the type. */
  uti: string;
  /** The title of the sheet, on phones that show one. */
  title: string;
}

/** Keeps files for as long as it takes to share them. */
export interface FileCache {
  /** Begins the address of every file. */
  folder: string;
  /** Adds to the end of a file, which it creates where there is none. */
  append: (uri: string, base64: string) => void;
  /**
   * Loads a file of any size, of which a part may stay if the line breaks. Missing in a browser, which
   * keeps all files in memory.
   */
  download?: (address: string, uri: string) => Promise<void>;
  /** Does nothing for a file that is not there. */
  remove: (uri: string) => void;
  canShare: () => Promise<boolean>;
  /** Waits until the system's sheet has closed. On Android others may read the file later still. */
  share: (uri: string, sharing: FileSharing) => Promise<void>;
}
