import { BoxCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { Gun } from './Gun';

/** Too tall to jump over. */
const Monster = ({ x }: { x: number }) => (
  <node name="CC_nodeMonster" x={x} y={GROUND_Y} width={160} height={185} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={120} height={200} offsetY={100} sensor />
    <GameBodyMsg msgId={GameMsgIds.dead} count={1} />
    <Figure name="CC_nodeMonsterSpine" who="monster" y={0} scale={2.15} facesLeft>
      <Retort line="本年兽只怕烟花！" by={ref('CC_nodeMonster')} />
    </Figure>
  </node>
);

export const map055 = (
  <Level name="map055" place="sunset">
    <Title text="烟花的妙用" y={205} />
    <Ground name="CC_nodeGroud" />
    <Prop picture="2d/game/newYear/firecrackers" x={-270}>
      <Retort line="受潮了，点不着" by={ref('CC_nodeRole')} />
    </Prop>
    <ExitDoor x={425} />
    <Monster x={-25} />
    <Gun x={245} />
    <LastWord
      line={'想重来？按钮\n长我身上了！'}
      by={ref('CC_nodeGun')}
      how={{ at: { x: -74, y: 10 }, toThe: 'left' }}
    />
    <Hero x={-390} />
    <node name="CC_nodeGunYanhuaParent" />
    <Picture name="CC_nodeTag" path="2d/ui/common/btnRestart" active={false} />
  </Level>
);
