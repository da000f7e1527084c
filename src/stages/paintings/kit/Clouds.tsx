import { Animation, AnimationClip } from '@/engine';
import { FillsFrame, Picture } from '@/level/kit';

const PART_TIME = 1.2;
/** Each bank reaches a little over the middle. */
const OVERLAP = 190;

const PART = new AnimationClip('part', {
  duration: PART_TIME,
  tracks: {
    '': {
      opacity: [
        [PART_TIME / 2, 255],
        [PART_TIME, 0],
      ],
    },
    bank: {
      x: [
        [0, OVERLAP, 'sineIn'],
        [PART_TIME, -700],
      ],
    },
  },
});

/** Two banks that hide the painting until their clips are played. */
export const Clouds = () => (
  <node name="CC_nodeCloud" active={false}>
    <FillsFrame />
    {[1, -1].map((side) => (
      <node scaleX={side}>
        <Animation defaultClip={PART} />
        <Picture name="bank" path="2d/game/paintings/cloud" x={OVERLAP} anchorX={1} />
      </node>
    ))}
  </node>
);
