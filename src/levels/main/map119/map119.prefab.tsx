import { BoxCollider, RigidBody, ref } from '@/engine';
import {
  AnswersTry,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Retort,
  Title,
} from '@/level/kit';
import { TopHat } from './Hat';

const HATS = { down: -190, up: 250 };

export const map119 = (
  <Level name="map119" place="stage">
    <Title text="魔术表演" y={195} />
    <Picture name="poster" path="2d/map119/poster" x={-372} y={130} angle={3}>
      <AnswersTry />
      <Retort by={ref('CC_nodePQSpine')} line={'兔子的老把戏，\n人人都能学'} />
    </Picture>
    {/* It waits under the floor. */}
    <Picture name="CC_nodeMagic" path="2d/map119/cards" x={-40} y={GROUND_Y - 4} anchorY={1}>
      <AnswersTry />
      <Retort by={ref('CC_nodePQSpine')} line="纸牌从不让路" />
      <node width={66} height={204} anchorY={1}>
        <RigidBody type="static" />
        <BoxCollider friction={0} />
      </node>
    </Picture>
    <Ground />
    <ExitDoor x={435} />
    <Figure name="CC_nodePQSpine" who="magician" animation="jump02" x={125} y={20} facesLeft>
      <Retort line="别看我，看帽子" />
    </Figure>
    <node name="CC_nodeHatDownPos" x={HATS.down} y={GROUND_Y} />
    <node name="CC_nodeHatUpPos" x={HATS.up} y={GROUND_Y} />
    <Hero x={-380} />
    <TopHat name="CC_nodeHatDown" x={HATS.down} side={-1} />
    <TopHat name="CC_nodeHatUp" x={HATS.up} side={1} />
    <LastWord
      line={'说好变兔子，\n怎么变出个蛋？'}
      by={ref('CC_nodePQSpine')}
      how={{ toThe: 'left' }}
    />
  </Level>
);
