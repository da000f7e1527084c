import { Animation, AnimationClip, color, Sprite } from '@/engine';
import { sparks } from './sparks';

const stars = sparks({
  count: 8,
  radius: 62,
  seconds: 0.45,
  fall: 10,
  size: 26,
  picture: '2d/game/effect/star',
  colors: ['#ffffff'],
});

const clip = new AnimationClip('ruv_jinbi_boom', {
  tracks: {
    flash: {
      scale: [
        [0, 0.3, 'cubicOut'],
        [0.3, 1.1],
      ],
      opacity: [
        [0, 255, 'sineIn'],
        [0.3, 0],
      ],
    },
    ...stars.tracks,
  },
});

/** Coins have arrived where they are counted. */
export const ruv_jinbi_boom = (
  <node name="ruv_jinbi_boom">
    <Animation defaultClip={clip} />
    <node name="flash" color={color('#ffe08a')}>
      <Sprite path="2d/ui/common/glow" />
    </node>
    {stars.nodes}
  </node>
);
