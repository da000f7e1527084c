import { Animation, AnimationClip, color, Sprite } from '@/engine';
import { sparks } from './sparks';

const outer = sparks({
  name: 'outer',
  count: 18,
  radius: 170,
  seconds: 1,
  delay: 0.05,
  fall: 46,
  size: 30,
  colors: ['#ff6b6b', '#ffd451', '#ff9ecb'],
});
const inner = sparks({
  name: 'inner',
  count: 12,
  radius: 92,
  seconds: 0.85,
  delay: 0.12,
  fall: 34,
  size: 22,
  colors: ['#ffffff', '#8fe3ff'],
});

const clip = new AnimationClip('vyl_yanhua_01', {
  tracks: {
    flash: {
      scale: [
        [0, 0.2, 'cubicOut'],
        [0.12, 1.5],
        [0.4, 1.8],
      ],
      opacity: [
        [0, 255],
        [0.12, 210, 'sineOut'],
        [0.4, 0],
      ],
    },
    ...outer.tracks,
    ...inner.tracks,
  },
});

/** A firework that bursts. */
export const vyl_yanhua_01 = (
  <node name="vyl_yanhua_01">
    <Animation defaultClip={clip} />
    <node name="flash" color={color('#fff3b0')}>
      <Sprite path="2d/ui/common/glow" blend="add" />
    </node>
    {outer.nodes}
    {inner.nodes}
  </node>
);
