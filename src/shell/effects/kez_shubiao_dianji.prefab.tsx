import { Animation, AnimationClip, Sprite } from '@/engine';
import { sparks } from './sparks';

const shower = sparks({ count: 6, radius: 42, seconds: 0.3, size: 18, colors: ['#fff3b0'] });

const clip = new AnimationClip('kez_shubiao_dianji', {
  tracks: {
    ring: {
      scale: [
        [0, 0.15, 'cubicOut'],
        [0.28, 0.55],
      ],
      opacity: [
        [0, 255, 'quadIn'],
        [0.28, 0],
      ],
    },
    ...shower.tracks,
  },
});

/** Where a finger has touched the screen. */
export const kez_shubiao_dianji = (
  <node name="kez_shubiao_dianji">
    <Animation defaultClip={clip} />
    <node name="ring">
      <Sprite path="2d/game/effect/ring" />
    </node>
    {shower.nodes}
  </node>
);
