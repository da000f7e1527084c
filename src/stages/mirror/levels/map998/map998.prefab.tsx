import { color, Label, Sprite } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Sign,
  Title,
  Trigger,
} from '@/level/kit';
import { Confetti } from '@/shell/kit/Confetti';
import { DEEP_BLUE } from '@/shell/kit/pieces';
import { Glass } from '@/stages/mirror/kit';
import { Guest } from './Guest';

const PORTAL = { x: 385, y: GROUND_Y + 128 };
const STAND = { x: -100, top: GROUND_Y + 68 };

/** Those whom he has met on his way, and what they have to tell him. */
const GUESTS = [
  { who: 'neighbour', line: '今天不嫌你吵！' },
  { who: 'monster', line: '再也不撞你啦！' },
  { who: 'thief', line: '门都还给你！' },
  { who: 'rivergod', line: '你掉的是金奖杯吗？' },
  { who: 'moneygod', line: '恭喜恭喜！' },
  { who: 'girl', line: '就知道你可以！' },
];

/** A whirl in the colours of the world that it leads to. */
const Whirl = ({ name, paints }: { name: string; paints: [string, string, string] }) => (
  <node name={name} {...PORTAL}>
    <Picture path="2d/map998/disc" color={color(paints[0])} />
    <node name={`${name}Bg1`} color={color(paints[1])} scale={1.1} opacity={150}>
      <Sprite path="2d/map998/swirl" />
    </node>
    <node name={`${name}Bg2`} color={color(paints[2])} scale={0.7} opacity={130}>
      <Sprite path="2d/map998/swirl" />
    </node>
    <Picture path="2d/map998/light" scale={1.3}>
      <Lively breathe={0.1} period={1.6} />
    </Picture>
  </node>
);

export const map998 = (
  <Level name="map998" place="night" mirrored>
    <Glass dark />
    <node name="CC_nodeFireworks" zIndex={-50} />
    <node y={256} width={1920} height={70} zIndex={-40}>
      <Sprite path="2d/map998/bunting" type="tiled" />
    </node>
    <Title text="恭喜通关" x={-40} y={172} fontSize={68} />
    <node name="CC_labelPassed" x={40} y={-205} zIndex={1} color={color('#ffe08a')}>
      <Label fontSize={32} outlineWidth={3} outlineColor={DEEP_BLUE} />
    </node>
    <Picture path="2d/map998/stand" x={STAND.x} y={STAND.top} anchorY={1} />
    {GUESTS.map(({ who, line }, i) => (
      <Figure who={who} x={STAND.x - 230 + 92 * i} y={STAND.top} scale={0.9} facesLeft>
        <Guest line={line} />
      </Figure>
    ))}
    <Ground name="CC_nodeGroud" />
    <node y={GROUND_Y + 1} width={2080} height={26} anchorY={1}>
      <Sprite path="2d/map998/carpet" type="tiled" />
    </node>
    <Sign text="敬请期待" x={232} />
    <Whirl name="CC_nodeStage" paints={['#3fa4e6', '#a5e8a0', '#ffffff']} />
    <Whirl name="CC_nodeStageMirror" paints={['#5b3aa6', '#e58ad0', '#ffffff']} />
    <Picture path="2d/map998/gate" x={PORTAL.x} y={GROUND_Y - 2} anchorY={0} />
    <node name="CC_nodeStageChange" {...PORTAL} width={200} height={200} />
    <Trigger x={PORTAL.x} height={600} msgId={GameMsgIds.map1} />
    <node name="CC_nodeTrophy" x={-100} y={GROUND_Y + 28} width={64} height={64}>
      <Picture path="2d/map998/trophy">
        <Lively sway={4} />
      </Picture>
    </node>
    <Trigger name="trophyTrigger" x={-100} height={600} msgId={GameMsgIds.map2} count={1} />
    <Hero x={-400} />
    <node zIndex={30}>
      <Confetti />
    </node>
  </Level>
);
