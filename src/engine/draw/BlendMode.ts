/** How a picture meets what is already drawn. `erase` takes away what lies under it. */
export type BlendMode = 'normal' | 'add' | 'multiply' | 'screen' | 'erase';

/** The numbers by which OpenGL knows blend factors. */
export const BlendFactor = {
  zero: 0,
  one: 1,
  oneMinusSourceAlpha: 771,
} as const;

/** The mode that a pair of OpenGL blend factors stands for. */
export function blendModeOf(source: number, destination: number): BlendMode {
  if (destination === BlendFactor.one) return 'add';
  if (source === BlendFactor.zero) return 'erase';
  return 'normal';
}
