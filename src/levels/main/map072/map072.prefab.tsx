import { BoxCollider, color, Label, RigidBody, ref } from '@/engine';
import {
  Cat,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Prop,
  Retort,
  ScriptDoor,
  Title,
} from '@/level/kit';
import { ScreenEdge } from '@/level/kit/place/ScreenEdge';

const EXIT_X = 420;
/** Quiet, since her heart passes before them. */
const SHOP_SIGN = color('#7d889b');
const SALES = [
  { text: '买一送一', x: -150, y: 147 },
  { text: '新款到货', x: 0, y: 155 },
  { text: '最后一天', x: 150, y: 144 },
];

const Boutique = () => (
  <node y={GROUND_Y}>
    <ScreenEdge side="left" />
    <Picture path="2d/map072/boutique" x={-110} anchorX={0} anchorY={0}>
      <node x={238} y={211} color={color('#f0426b')}>
        <Label text="全场一折" fontSize={36} />
      </node>
    </Picture>
    <ScriptDoor name="CC_nodeMenSpine" x={60} y={0} />
  </node>
);

/** They only stand in the way; one can climb over them. */
const Idlers = ({ x }: { x: number }) => (
  <node name="CC_nodeAllMonster" x={x} y={GROUND_Y} width={150} height={80} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    <Figure who="monster" x={-38} y={0}>
      <Retort line="别碰我，排队呢" />
    </Figure>
    <Figure who="monster" x={38} y={0} facesLeft />
  </node>
);

const Girl = () => (
  <node
    name="CC_nodeRoleGirl"
    x={EXIT_X}
    y={GROUND_Y}
    width={70}
    height={88}
    anchorY={0}
    active={false}
  >
    <Figure name="CC_nodeRoleGirlSpine" who="girl" y={0} />
    <node name="CC_nodeRoleGirlHeart" y={142} width={130} height={120}>
      <Picture path="2d/map072/heart" scale={0.8}>
        <Lively breathe={0.07} period={0.6} />
      </Picture>
    </node>
  </node>
);

export const map072 = (
  <Level name="map072" place="city" entry={false} cat={false}>
    <Prop picture="2d/map072/shops" x={105}>
      {SALES.map(({ text, x, y }) => (
        <node x={x} y={y} color={SHOP_SIGN}>
          <Label text={text} fontSize={26} />
        </node>
      ))}
    </Prop>
    <Boutique />
    <Title text="我不想逛街QAQ" x={60} y={170} />
    <Ground />
    <Cat x={270} />
    <ExitDoor x={EXIT_X} />
    <Idlers x={110} />
    <LastWord
      line={'买一送一？！\n那逛会儿吧……'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -72, y: 20 }, toThe: 'left' }}
    />
    <Hero x={-190} />
    <Girl />
  </Level>
);
