import { BoxCollider, PolygonCollider, type PrefabChild, RigidBody, ref, Sprite } from '@/engine';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import {
  AnswersTry,
  Balloon,
  ExitDoor,
  Figure,
  FromAbove,
  GROUND_Y,
  Ground,
  Hero,
  LetHeroPass,
  Level,
  Retort,
  Title,
} from '@/level/kit';
import { Darkness } from '@/level/kit/dark';
import { WaterColumn } from '@/sets/geyser';
import { Offer, River, RiverGod, Shrine } from '@/sets/riverGod';
import { Complaint } from './map067.aside';
import { Visit } from './Visit';

const BANK = 250;
/** From the middle of the river to each god, and from a god to what he offers. */
const APART = 150;
const REACH = 98;
const RIVER_BED = -620;
const SILVER = '2d/game/common/keySilver';

/** A piece of a circle, as in its picture. */
const BOW = { half: 300, rise: 90, radius: 545 };
const ARCH = Array.from({ length: 13 }, (_, i) => {
  const x = BOW.half * (i / 6 - 1);
  return { x, y: Math.sqrt(BOW.radius ** 2 - x ** 2) - BOW.radius + BOW.rise };
});

/** Mirrored, so that it grows from the hero's bank. */
const Rainbow = () => (
  <node name="CC_nodeRainBow" y={GROUND_Y - 3} active={false}>
    <RigidBody type="static" />
    <PolygonCollider points={ARCH} friction={1} />
    <node anchorY={0} scaleX={-1}>
      <Sprite
        path="2d/map067/rainbow"
        type="filled"
        fillType="radial"
        fillCenter={{ x: 0.5, y: 0 }}
        fillRange={0}
      />
    </node>
  </node>
);

interface GodProps {
  of: 'Key' | 'Monster';
  x: number;
  offers: [string, string];
  rise: { seconds: number; pace: number; top: number; shrinks: number };
  words: { greeting: string; protest: string };
  children: PrefabChild;
}

const God = ({ of, x, offers, rise, words, children }: GodProps) => (
  <node name={`CC_nodeRiverGod${of}Water`} x={x} y={RIVER_BED}>
    <WaterColumn name={`CC_nodeRiverGodSpine${of}Water`} y={-55} height={rise.top + 42} />
    <node name={`CC_nodeRiverGod${of}`} width={104} height={130} anchorY={0}>
      <RiverGod name={`CC_nodeRiverGodSpine${of}`} scale={1.3} />
      {children}
    </node>
    <Visit
      {...rise}
      {...words}
      god={ref(`CC_nodeRiverGod${of}`)}
      figure={ref(`CC_nodeRiverGodSpine${of}`)}
      column={ref(`CC_nodeRiverGodSpine${of}Water`)}
      offers={offers.map((name) => ref(name))}
      door={ref('CC_nodeDoorEnd', GameDoorEnd)}
    />
  </node>
);

/** Hangs over the river until its balloon is burst. */
const Bait = ({ name, x, children }: { name: string; x: number; children: PrefabChild }) => (
  <>
    <node name={name} x={x} y={20}>
      <RigidBody gravityScale={2} fixedRotation />
      <BoxCollider width={50} height={40} offsetY={-20} density={0.05} />
      <LetHeroPass />
      {children}
    </node>
    <Balloon
      name={`${name}Balloon`}
      x={x}
      y={116}
      height={150}
      rope={60}
      color={x < 0 ? 'Yellow' : 'Red'}
      carries={name}
    >
      <Retort line={'别戳，\n一戳就爆！'} />
    </Balloon>
  </>
);

export const map067 = (
  <Level name="map067" place="spring" entry={false} pits={false}>
    <Title text="河神的妙用" y={215} />
    <God
      of="Key"
      x={-APART}
      offers={['CC_nodeTouchKey', 'CC_nodeTouchGoldKey']}
      rise={{ seconds: 0.9, pace: 0.5, top: 125, shrinks: 0.3 }}
      words={{ greeting: '你掉的是哪一把？', protest: '拖我干吗？\n别想踩我的头！' }}
    >
      <Offer name="CC_nodeTouchKey" x={-REACH} y={70} picture={SILVER} />
      <Offer name="CC_nodeTouchGoldKey" x={REACH} y={70} picture="2d/game/common/key" />
      <node name="CC_nodeFoothold" y={108} width={90} height={20} anchorY={1} active={false}>
        <RigidBody type="static" />
        <BoxCollider friction={0.6} />
        <FromAbove />
      </node>
    </God>
    <God
      of="Monster"
      x={APART}
      offers={['CC_nodeTouchMonster1', 'CC_nodeTouchMonster2']}
      rise={{ seconds: 1.4, pace: 1 / 3, top: 135, shrinks: 0.25 }}
      words={{ greeting: '快挑一只，别拽我，\n我正压着泉眼呢', protest: '哎呀，压不住了！' }}
    >
      <Offer name="CC_nodeTouchMonster1" x={-REACH} y={70}>
        <Figure who="monster" y={-28} scale={0.65} />
      </Offer>
      <Offer name="CC_nodeTouchMonster2" x={REACH} y={70}>
        <Figure who="imp" y={-28} scale={0.65} facesLeft />
      </Offer>
    </God>
    <River sharks={[-180, -55, 65, 185]} />
    <Ground to={-BANK} />
    <Ground from={BANK} />
    <Shrine x={-445} />
    <Rainbow />
    <ExitDoor x={420} />
    <Bait name="CC_nodeFallKey" x={-APART}>
      <node y={-28} angle={-90}>
        <Sprite path="2d/game/common/keyRusty" />
        <AnswersTry />
      </node>
    </Bait>
    <Bait name="CC_nodeFallMonster" x={APART}>
      <Figure who="monster" y={-70} scale={0.8} animation="zhuaqiqiu" facesLeft>
        <Retort line={'别放手！\n底下是河神家'} />
      </Figure>
    </Bait>
    <Complaint />
    <Hero x={-350} />
    <Darkness name="CC_nodeOvercast" depth={85} />
  </Level>
);
