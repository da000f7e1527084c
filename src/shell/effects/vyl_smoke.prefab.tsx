import { Animation, AnimationClip, Sprite } from '@/engine';

/** Where each puff drifts, and when it begins. */
const PUFFS = [
  { x: -46, y: 26, at: 0 },
  { x: 44, y: 34, at: 0.05 },
  { x: 4, y: 66, at: 0.1 },
  { x: -16, y: 10, at: 0.16 },
  { x: 28, y: 6, at: 0.2 },
];

const clip = new AnimationClip('vyl_smoke', {
  tracks: Object.fromEntries(
    PUFFS.map(({ x, y, at }, i) => [
      `puff${i}`,
      {
        x: [
          [at, x * 0.2, 'cubicOut'],
          [at + 0.6, x],
        ],
        y: [
          [at, 0, 'sineOut'],
          [at + 0.6, y],
        ],
        angle: [
          [at, 0],
          [at + 0.6, x],
        ],
        scale: [
          [at, 0.2, 'backOut'],
          [at + 0.25, 1],
          [at + 0.6, 0.7],
        ],
        opacity: [
          [0, 0, 'step'],
          [at, 235],
          [at + 0.25, 235],
          [at + 0.6, 0],
        ],
      },
    ]),
  ),
});

/** A cloud of smoke that clears away. */
export const vyl_smoke = (
  <node name="vyl_smoke">
    <Animation defaultClip={clip} />
    {PUFFS.map((_, i) => (
      <node name={`puff${i}`} opacity={0}>
        <Sprite path={`2d/game/effect/smoke${(i % 3) + 1}`} />
      </node>
    ))}
  </node>
);
