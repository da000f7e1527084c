import { BoxCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GROUND_Y, Lively, Picture } from '@/level/kit';
import { Ledge } from '@/stages/climbing/kit';
import { GameBodyTriggerFire } from '@/stages/climbing/kit/run/GameBodyTriggerFire';

/** px/s, and seconds: between two bees, and for which each flies. They never get as far as the save point. */
const BEES = { speed: 170, fireInterval: 2.8, destroyDelayTime: 4.3 };
const SIZE = 100;

/** From the moment the hero passes `wakesAt`, one bee after another flies at him. One can stand on it. */
export const Hive = ({ x, wakesAt }: { x: number; wakesAt: number }) => (
  <>
    <node name="bee" active={false} width={34} height={34}>
      <RigidBody type="kinematic" />
      <BoxCollider sensor />
      <GameBodyMsg msgId={GameMsgIds.dead} count={1} />
      <Picture path="2d/map1001/bee" angle={-90}>
        <Lively sway={8} period={0.25} />
      </Picture>
    </node>
    <Ledge
      name="hive"
      from={x - SIZE / 2}
      to={x + SIZE / 2}
      y={GROUND_Y + SIZE - 6}
      thickness={SIZE}
      look={{ picture: '2d/map1001/hive', height: SIZE }}
    />
    <node name="hiveDoor" x={x} y={GROUND_Y + 32} angle={90} />
    <node name="triggerFireNode" x={wakesAt} width={20} height={800}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameBodyTriggerFire fireNode={ref('hiveDoor')} targetNode={ref('bee')} {...BEES} />
    </node>
  </>
);
