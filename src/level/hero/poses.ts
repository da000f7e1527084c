/** What the hero shows in place of his own movements, by their names. What isn't named stays as it is. */
export type Pose = Readonly<Partial<Record<string, string>>>;

const withBoth = (name: string): Pose => ({ idle: `${name}_idle`, walk: `${name}_walk` });

export const POSES = {
  /** Both arms up, under a load. */
  banzhuan: withBoth('banzhuan'),
  /** With an umbrella. */
  san: withBoth('san'),
  /** With a basketball. */
  lanqiu: withBoth('lanqiu'),
  /** On stilts. */
  caigaoqiao: withBoth('caigaoqiao'),
  /** With his arm stretched out, as for a gun. */
  qiang: { ...withBoth('qiang'), jump01: 'qiang_jump', jump02: 'qiang_jump' },
  /** With a bow. */
  gong: { idle: 'gong_idle' },
} satisfies Record<string, Pose>;

export type PoseName = keyof typeof POSES;
