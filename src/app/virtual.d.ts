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
  /** Every level's class and scene, in one file a level, by path below `src`. */
  const levels: Readonly<Record<string, () => Promise<{ view: unknown; prefab: unknown }>>>;
  export default levels;
}

declare module 'virtual:font' {
  /** Addresses of the face for Chinese, and of that for digits and Latin letters. */
  export const chinese: string;
  export const latin: string;
}
