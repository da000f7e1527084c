import { BoxCollider, type PrefabChild, RigidBody } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Figure, Picture } from '@/level/kit';
import { Leap } from './Leap';

interface LeaperProps {
  name: string;
  picture: string;
  /** What the level hears when the hero touches it. */
  msgId?: GameMsgIds;
  /** Of what touches, and how high its middle lies. */
  touches?: { width: number; height: number; offsetY?: number };
  children?: PrefabChild;
}

const BODY = { width: 46, height: 120 };

const Leaper = ({ name, picture, msgId, touches = BODY, children }: LeaperProps) => (
  <node name={name} width={80} height={144} active={false}>
    <node>
      {children}
      <Picture path={picture} />
    </node>
    <RigidBody type="kinematic" />
    <BoxCollider {...touches} sensor />
    {!!msgId && <GameBodyMsg msgId={msgId} />}
    <GameBodyMsg3 msgId={GameMsgIds.map3} />
    <Leap />
    <AnswersTry />
  </node>
);

export const shark = <Leaper name="nodeShark" picture="2d/map083/shark" msgId={GameMsgIds.map1} />;

/** A furball rides on its back. It is out of the water, face to face with the hero, before he gets at it. */
export const PinkShark = () => (
  <Leaper
    name="CC_nodeShark1"
    picture="2d/map083/sharkPink"
    msgId={GameMsgIds.map2}
    touches={{ width: 80, height: 30, offsetY: -45 }}
  >
    <Figure name="rider" who="monster" x={40} y={-14} scale={0.62} animation="binghu02" facesLeft />
  </Leaper>
);

/** The same without its rider: it touches nobody. */
export const sharkRelieved = <Leaper name="sharkRelieved" picture="2d/map083/sharkPink" />;
