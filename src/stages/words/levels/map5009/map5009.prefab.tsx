/*
 * Builds the race level: three lanes, a sun, an egg that can be tanned and the tile 黑 that the tan
 * brings out. Each lane hands its Horse component references to its own 黑, drop box and saddle, so
 * the level can work with horses alone.
 */
import { color, ref, Skeleton } from '@/engine';
import { AnswersTry, Figure, LastWord, Lively, Prop, Retort } from '@/level/kit';
import { Drawing, FirstWord, Picture, Word, WordPage } from '@/stages/words/kit';
import { Horse } from './Horse';
import { RiderLooksAround } from './map5009.aside';

/** y of each lane's horse, and the seconds that it takes by itself. */
const LANES = [
  { y: -18, time: 3 },
  { y: -107, time: 4 },
  { y: -196, time: 5 },
];
const NAME = { y: -23, size: 64 };
/** Between them is the offer of a tip, which would hide the sun. */
const SUN = { x: 262, y: 106 };
/**
 * Where the tile 黑 appears, and its home when a drop misses.
 */
const HEI_HOME = { x: 400, y: 112 };

/**
 * Lane times of 3, 4 and 5 must stay between the 2 of a dark horse and the 6 of a ridden one, or
 * the result changes. The hidden 黑 marks where the dropped tile glides to, and replaces it when
 * the horse darkens.
 */
const Runner = ({ k, y, time }: { k: number; y: number; time: number }) => (
  <node name={`CC_nodeMa${k}`} x={-260} y={y} width={270} height={86}>
    <Word name={`CC_nodeHeiMa${k}`} text="黑" x={-62.5} {...NAME} active={false} />
    <Word text="马" {...NAME} />
    <Figure name="spine" who="horse" x={92} y={-54} scale={1.25}>
      <Retort line={'我只管跑，\n不管晒'} how={{ at: { x: 70, y: 62 }, toThe: 'right' }} />
    </Figure>
    <node name={`saddle${k}`} x={82} y={32} />
    <node name={`CC_nodeBox${k}`} x={30} y={-14} width={230} height={50} />
    <Horse
      time={time}
      hei={ref(`CC_nodeHeiMa${k}`)}
      box={ref(`CC_nodeBox${k}`)}
      saddle={ref(`saddle${k}`)}
    />
    <AnswersTry />
  </node>
);

/**
 * Two figures stand in the same spot, the dark one transparent, so the tan is a crossfade. Drops
 * on a lane are tested with the small inner box, not with the whole egg.
 */
const Egg = () => (
  <node name="CC_nodeEgg" x={-425} y={-124} width={76} height={92}>
    <Figure name="bai" who="quibbet" y={-44} />
    <node name="hei" y={-44} color={color('#6662b4')} opacity={0}>
      <Skeleton path="skeleton/quibbet" animation="idle" />
    </node>
    <node name="CC_nodeSweat" y={34} active={false}>
      <Skeleton path="skeleton/marks" animation="dahan" />
    </node>
    <node name="CC_nodeEggBox" width={50} height={44} />
    <FirstWord line={['听说黑马总能赢', '今天可真晒啊']} />
    <LastWord line={'晒得这么黑，\n没白晒！'} how={{ toThe: 'left' }} />
  </node>
);

export const map5009 = (
  <WordPage name="map5009" title="如何赢得赛马比赛">
    <Picture path="2d/map5009/scene" />
    <node name="CC_nodeSun" {...SUN} width={110} height={110}>
      <Drawing picture="2d/game/bg/sun">
        <Lively sway={8} breathe={0.02} />
      </Drawing>
      <AnswersTry />
      <Retort line={'我一晒，\n谁都得黑'} />
    </node>
    <Prop picture="2d/map5009/trophy" x={454} y={-149}>
      <Retort line="我只认第一名" />
    </Prop>
    {LANES.map((lane, i) => (
      <Runner k={i + 1} {...lane} />
    ))}
    <node name="CC_nodeHeiPos" {...HEI_HOME} />
    <Word
      name="CC_nodeHei"
      text="黑"
      {...HEI_HOME}
      size={80}
      width={72}
      height={52}
      active={false}
    />
    <Egg />
    <RiderLooksAround />
  </WordPage>
);
