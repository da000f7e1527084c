import { BlockWall } from '@/level/kit/ground/BlockWall';
import { Retort } from '@/level/kit/speech/Retort';
import { SpeechBubble } from '@/level/kit/speech/words';
import { Figure } from '@/level/kit/things/Figure';
import { Fans } from './Fans';

/** Two walls of ice, both higher than a jump, and the fans who have come to see them climbed. */
export const EncoreCourse = () => (
  <>
    <node name="CC_nodeFans">
      <Fans />
      <Figure who="girl" x={-440}>
        <Retort line={'签名？等你\n翻过去再说~'} />
      </Figure>
      <Figure who="worker" x={-365}>
        <Retort line={'这墙是我砌的，\n可结实了'} />
      </Figure>
      <SpeechBubble x={-385} y={-20} />
    </node>
    <BlockWall of="ice" name="groudTop" x={20} blocks={3} />
    <BlockWall of="ice" name="groudTop2" x={220} blocks={4} />
  </>
);
