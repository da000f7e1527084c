/** A patch as the remote description lists it. */
export interface Patch {
  pid: number;
  version: string;
  url: string;
  /** Base64; see `isGenuine`. */
  signature: string;
}

/** What a native build lends the updater. A page in the browser has none: it is always up to date. */
export interface PatchHost {
  /** The description packaged with the program as text, or null. */
  readPatchInfo(): string | null;
  removePatches(): void;
  /** False when patches can't be stored. */
  preparePatchFolder(): boolean;
  /** Gives null when the file can't be had. `progress` gets a share from 0 to 1. */
  download(url: string, progress: (share: number) => void): Promise<Uint8Array<ArrayBuffer> | null>;
  /** Stores a patch so that the next start uses it. */
  apply(patch: Patch, bytes: Uint8Array): boolean;
  restart(): void;
}
