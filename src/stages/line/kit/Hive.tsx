import { CircleCollider, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Lively, Picture, Retort } from '@/level/kit';
import { GameBee } from './GameBee';
import { GameBeeMaker } from './GameBeeMaker';

/** The pictures fly to the left, a bee at angle 0 to the right. */
const BEE_SCALE = { scaleX: -0.68, scaleY: 0.68 };
/** Wide enough not to slip through where a stroke nearly touches, and too light to lift one of some length. */
const BEE_BODY = { radius: 17, density: 0.008, friction: 0, restitution: 0.8 };

const MAKERS = { first: 'CC_nodeBeeMaker', second: 'CC_nodeBeeMaker1' };

interface SwarmProps {
  /** Where the bees appear. */
  x: number;
  y: number;
  bees?: number;
  /** Least and greatest direction of their first 100 px, in which only a stroke stops them: keep that way free. */
  angles: [number, number];
  /** The level's other one. */
  second?: boolean;
}

/** Bees that wait unseen until a `BeeLevel` lets them out. */
export const Swarm = ({ bees = 6, angles, second, ...at }: SwarmProps) => {
  const [maker, bee] = second ? [MAKERS.second, 'nodeBee1'] : [MAKERS.first, 'nodeBee'];
  return (
    <node name={maker} {...at}>
      <node name={bee} width={64} height={64} group={NodeGroup.actor} active={false}>
        <RigidBody gravityScale={0} bullet allowSleep={false} />
        <CircleCollider {...BEE_BODY} />
        <Picture name={`${bee}Up`} path="2d/ui/map/h35" {...BEE_SCALE} />
        <Picture name={`${bee}Down`} path="2d/ui/map/h36" {...BEE_SCALE} />
        <GameBee
          nodeSprite1={ref(`${bee}Up`)}
          nodeSprite2={ref(`${bee}Down`)}
          followTarget={ref('CC_nodeRole')}
        />
        <GameBodyMsg msgId={GameMsgIds.map1} />
        <AnswersTry />
        <Retort line={['别拍，越拍越凶！', '它们只认我，不认你~']} by={ref('CC_nodeRole')} />
      </node>
      <GameBeeMaker prefabRef={ref(bee)} genCount={bees} angleRange={angles} />
    </node>
  );
};

/** Pixels from the hole of a hive up to what it hangs on, and down to what it stands on. */
export const HIVE = { top: 66, foot: 34 };

/** A `Swarm` in its home; `x` and `y` are those of the hole. */
export const Hive = ({ stands, ...swarm }: SwarmProps & { stands?: boolean }) => (
  <>
    <node x={swarm.x} y={swarm.y + (stands ? -HIVE.foot : HIVE.top)} anchorY={stands ? 0 : 1}>
      <Sprite path={stands ? '2d/game/line/skep' : '2d/game/line/hive'} />
      <Lively sway={stands ? 0 : 3} breathe={0.025} period={0.9} />
      <AnswersTry />
      <Retort
        line={['嗡？谁敲门？', '别敲啦，忙着呢！']}
        by={ref(swarm.second ? MAKERS.second : MAKERS.first)}
      />
    </node>
    <Swarm {...swarm} />
  </>
);

/** A `Hive` in a tree that stands on `ground`, with its bough to the left or to the right. */
export const HiveTree = ({
  ground,
  side,
  ...swarm
}: Omit<SwarmProps, 'y'> & { ground: number; side: 'left' | 'right' }) => {
  const towards = side === 'left' ? -1 : 1;
  return (
    <>
      <node x={swarm.x - towards * 60} y={ground - 6} scaleX={-towards} anchorY={0}>
        <Sprite path="2d/game/line/beeTree" />
      </node>
      <Hive {...swarm} y={ground + 196} />
    </>
  );
};
