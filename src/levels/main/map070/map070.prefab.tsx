import { Label, ref, Skeleton, Sprite } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  OnBone,
  Picture,
  Retort,
  Title,
  Trigger,
} from '@/level/kit';
import { Darkness, Spotlight } from '@/level/kit/dark';
import { Furniture } from '@/level/kit/rooms';
import { Candidate } from './Candidate';
import { Couple } from './map070.aside';

interface BoothProps {
  n: number;
  x: number;
  who: string;
  wig: number;
  vow: string;
}

const Booth = ({ n, x, who, wig, vow }: BoothProps) => (
  <>
    <Picture path="2d/map070/booth" x={x} y={GROUND_Y} anchorY={0}>
      <node y={194}>
        <Label text={String(n)} fontSize={34} />
      </node>
    </Picture>
    <Figure name={`CC_nodeMoonster${n}`} who={who} x={x} facesLeft>
      <Picture path="2d/part/10006" scale={wig}>
        <OnBone bone="maozi" />
      </Picture>
      <Trigger name={`reach${n}`} width={50} height={500} count={1} active={false} />
    </Figure>
    <node name={`CC_nodeLianZi${n}`} x={x} y={GROUND_Y} width={164} height={156} anchorY={0}>
      <node name={`CC_nodeLianZiSpine${n}`} y={152}>
        <Skeleton path="skeleton/curtain" />
      </node>
      <node name={`CC_nodeMonsterGray${n}`} y={4} anchorY={0} active={false}>
        <Sprite path="2d/map070/silhouette" />
        <Lively sway={3} />
      </node>
      <AnswersTry />
      <Retort line="还没轮到我呢~" />
      <Candidate
        vow={vow}
        curtain={ref(`CC_nodeLianZiSpine${n}`)}
        silhouette={ref(`CC_nodeMonsterGray${n}`)}
        monster={ref(`CC_nodeMoonster${n}`)}
        reach={ref(`reach${n}`)}
        spotlight={ref(`CC_nodeMonsterLight${n}`)}
      />
    </node>
    <Spotlight name={`CC_nodeMonsterLight${n}`} x={x} />
  </>
);

/** No hat hides her flower. */
const Host = ({ x }: { x: number }) => (
  <node name="CC_nodeRoleGirl" x={x} y={GROUND_Y} width={100} height={128} anchorY={0}>
    <Figure name="CC_nodeRoleGirlSpine" who="girl" y={0} facesLeft>
      <Picture name="CC_nodeRoleGirlCloth" path="2d/map070/disguise" anchorY={0}>
        <OnBone bone="hang01" />
      </Picture>
    </Figure>
    <node name="CC_nodeRoleGirlHeart" y={130} scale={0}>
      <Picture path="2d/game/effect/heart" scale={1.3}>
        <Lively breathe={0.1} period={0.6} />
      </Picture>
    </node>
    <AnswersTry />
  </node>
);

export const map070 = (
  <Level name="map070" place="stage">
    <Ground />
    <node zIndex={45}>
      <Title text="哪个是女朋友呢？" y={175} />
    </node>
    <Booth n={1} x={-250} who="monster" wig={1.15} vow={'亲爱的~\n抱抱！'} />
    <Booth n={2} x={-62} who="muscle" wig={1.2} vow={'我力气大，\n背你回家！'} />
    <Booth n={3} x={126} who="cyclops" wig={1.15} vow={'我眼里\n只有你！'} />
    <ExitDoor x={440} msgId={GameMsgIds.map2} />
    <Furniture kind="microphone" x={248} />
    <Host x={312} />
    <Couple />
    <Hero x={-390} />
    <Darkness name="CC_nodeNight" depth={100} />
  </Level>
);
