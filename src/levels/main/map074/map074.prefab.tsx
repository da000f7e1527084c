import { color, Label, ref } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Backdrop,
  CardView,
  Cat,
  ENTRY_HEIGHT,
  EntryDoor,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  LastWord,
  Level,
  Lively,
  OnBone,
  Picture,
  Prop,
  Retort,
  Trigger,
} from '@/level/kit';
import { GLIDER_RADIUS, GlidingHero } from '@/sets/gliding';
import { CELLAR, FLOOR, HalfPipe, LIP } from './HalfPipe';
import { Dizziness } from './map074.aside';

const CELLAR_FLOOR = CELLAR + GROUND_Y;
const DECK = LIP.y - FLOOR;
const NEON = color('#7fd8e8');
/** On the slopes of the hollow. */
const DANCERS = [
  { who: 'monster', x: -360, y: 76 },
  { who: 'monsterSmall', x: -260, y: 52 },
  { who: 'girl', x: 260, y: 52 },
  { who: 'imp', x: 360, y: 76 },
];

/** The skaters' club: a hollow no wider at the bottom than the door, so that he rolls to it wherever he comes down. */
const Cellar = () => (
  <>
    <node y={CELLAR}>
      <Backdrop place="cave" scrolls={1} />
    </node>
    <Picture path="2d/map074/shaft" y={FLOOR - 6} anchorY={1} />
    <Ground
      place="cave"
      y={CELLAR_FLOOR}
      bends={[
        [-420, 90],
        [-24, 0],
        [24, 0],
        [420, 90],
      ]}
    />
    <Picture path="2d/map074/lights" y={CELLAR + 115} anchorY={0} />
    <Picture path="2d/map074/neon" y={CELLAR + 90}>
      <node color={NEON}>
        <Label text="地下滑板俱乐部" fontSize={34} />
        <Lively breathe={0.03} period={0.5} />
      </node>
    </Picture>
    {[-470, 470].map((x) => (
      <Prop picture="2d/game/room/speaker" x={x} y={CELLAR_FLOOR + 90} />
    ))}
    {DANCERS.map(({ who, x, y }) => (
      <Figure who={who} animation="dance" x={x} y={CELLAR_FLOOR + y} facesLeft={x > 0}>
        {who === 'monsterSmall' && (
          <LastWord
            line={'我们也停不下来！\n跳三天了……'}
            how={{ at: { x: 8, y: 62 }, toThe: 'right' }}
          />
        )}
      </Figure>
    ))}
    <ExitDoor x={0} y={CELLAR_FLOOR} />
  </>
);

export const map074 = (
  <Level name="map074" title="根本停不下来！" place="city" open entry={false} cat={false}>
    <CardView above={115} width={760} />
    <Cellar />
    <HalfPipe name="CC_nodeFloorLeft" side={-1}>
      <EntryDoor x={-468} y={DECK} />
      <Cat x={-468} y={DECK + ENTRY_HEIGHT} />
      <Picture name="CC_nodeFlap" path="2d/map074/flap" x={-LIP.x - 7} y={DECK - 7} anchorX={0.1} />
    </HalfPipe>
    <HalfPipe name="CC_nodeFloorRight" side={1}>
      <Prop picture="2d/game/room/speaker" x={470} y={DECK} scale={0.8}>
        <Retort line={'我这算小声的，\n楼下那才叫响！'} />
      </Prop>
    </HalfPipe>
    <Trigger y={FLOOR - 130} width={1000} height={40} msgId={GameMsgIds.map2} count={1} />
    <Dizziness />
    <GlidingHero x={GLIDER_RADIUS + 1 - LIP.x} y={LIP.y} />
    <Picture name="CC_nodeHuaBan" path="2d/map074/skateboard" y={-6}>
      <OnBone bone="root" of={ref('CC_nodeRole')} />
    </Picture>
  </Level>
);
