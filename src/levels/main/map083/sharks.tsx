import { BoxCollider, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Figure } from '@/level/kit';
import { Leap } from './Leap';

interface LeaperProps {
  name: string;
  picture: string;
  /** What the level hears when the hero touches it. */
  msgId?: GameMsgIds;
  width?: number;
  children?: PrefabChild;
}

const Leaper = ({ name, picture, msgId, width = 46, children }: LeaperProps) => (
  <node name={name} width={80} height={144} active={false}>
    <node>
      {children}
      <node>
        <Sprite path={picture} />
      </node>
    </node>
    <RigidBody type="kinematic" />
    <BoxCollider width={width} height={120} sensor />
    {!!msgId && <GameBodyMsg msgId={msgId} />}
    <GameBodyMsg3 msgId={GameMsgIds.map3} />
    <Leap />
    <AnswersTry />
  </node>
);

export const shark = <Leaper name="nodeShark" picture="2d/map083/shark" msgId={GameMsgIds.map1} />;

/** A furball rides on its back. */
export const PinkShark = () => (
  <Leaper name="CC_nodeShark1" picture="2d/map083/sharkPink" msgId={GameMsgIds.map2} width={80}>
    <Figure name="rider" who="monster" x={40} y={-14} scale={0.62} animation="binghu02" facesLeft />
  </Leaper>
);

/** The same without its rider: it touches nobody. */
export const sharkRelieved = <Leaper name="sharkRelieved" picture="2d/map083/sharkPink" />;
