import { BlockWall } from '@/level/kit/ground/BlockWall';
import { SpeechBubble } from '@/level/kit/speech/words';
import { Figure } from '@/level/kit/things/Figure';
import { Fans } from './Fans';

/** Two walls of ice, both higher than a jump, and the fans who have come to see them climbed. */
export const EncoreCourse = () => (
  <>
    <node name="CC_nodeFans">
      <Fans />
      <Figure who="girl" x={-440} />
      <Figure who="worker" x={-365} />
      <SpeechBubble x={-385} y={-20} />
    </node>
    <BlockWall of="ice" name="groudTop" x={20} blocks={3} />
    <BlockWall of="ice" name="groudTop2" x={220} blocks={4} />
  </>
);
