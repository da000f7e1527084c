declare module 'virtual:pictures/sizes' {
  /** Width and height in design pixels, by path without extension. */
  const sizes: Readonly<Record<string, readonly [width: number, height: number]>>;
  export default sizes;
}

declare module 'virtual:pictures/packs' {
  /** One loader per pack; a pack holds finished SVG texts by path. */
  const packs: Readonly<
    Record<string, () => Promise<{ default: Readonly<Record<string, string>> }>>
  >;
  export default packs;
}

declare module 'virtual:tables' {
  /** Loads all configuration tables by name; every cell is still a text. */
  const loadTables: () => Promise<
    Record<string, { types: string[]; fields: string[]; values: string[][] }>
  >;
  export default loadTables;
}

declare module 'virtual:levels' {
  interface Level {
    view: unknown;
    prefab: import('@/engine').PrefabElement;
    /** Pictures and figures that its code names. */
    art: readonly string[];
    /** Those of its texts. */
    characters: string;
  }
  /** Every level, by its path below `src`. */
  const levels: Readonly<Record<string, () => Promise<Level>>>;
  export default levels;
}

declare module 'virtual:font' {
  type Face = () => Promise<{ default: string }>;
  /** The Chinese characters that a new player meets first. None while developing. */
  export const first: { fetch: Face; characters: string } | null;
  /** The face for all other Chinese. */
  export const rest: Face;
  /** Address of the face for digits and Latin letters. */
  export const latin: string;
  /** Addresses of faces with one character each, which the others lack. */
  export const rare: Readonly<Record<string, string>>;
}
