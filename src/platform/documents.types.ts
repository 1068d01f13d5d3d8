export interface StoredDocument {
  name: string;
  uri: string;
  /** Milliseconds since the epoch; 0 when unknown. */
  modifiedAt: number;
}

/** The app's documents folder. */
export interface Documents {
  list(): StoredDocument[];
  /** Copies a file into the folder, over one of that name, and gives its address. */
  copyIn(sourceUri: string, name: string): Promise<string>;
  remove(name: string): void;
}
