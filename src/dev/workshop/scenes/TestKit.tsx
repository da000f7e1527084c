import type { PrefabElement } from '@/engine';
import {
  Balloon,
  Board,
  BumpBlock,
  Cloud,
  CodeBlock,
  Crate,
  ExitDoor,
  FalseDoor,
  Figure,
  FloorButton,
  Ground,
  Hero,
  Item,
  Key,
  Level,
  LockedExit,
  type PlaceName,
  Plant,
  Platform,
  Prop,
  Sea,
  Sign,
  SpeechBubble,
  Spikes,
} from '@/level/kit';
import { Caption } from '@/shell/debug/Frame';
import { LevelStand } from '../kit/LevelStand';

const Note = ({ x, text }: { x: number; text: string }) => (
  <Caption text={text} x={x} y={-150} size={18} />
);

/** What levels are built of, side by side. */
export class TestKit extends LevelStand {
  override length = 3300;

  override makeLevel(place: PlaceName): PrefabElement {
    return (
      <Level name="TestKit" title="关卡积木" place={place} open>
        <Sea x={2240} />
        <Ground to={2100} />
        <Ground
          from={2380}
          to={4000}
          bends={[
            [2700, 0],
            [2900, 90],
            [3050, 90],
            [3200, 0],
          ]}
        />
        <Plant kind="tree" x={-480} />
        <Plant kind="sunflower" x={-390} />
        <Plant kind="little05" x={-340} />
        <FalseDoor look="doorWood" x={-200} />
        <Note x={-200} text="FalseDoor" />
        <ExitDoor name="exit" x={-50} />
        <Note x={-50} text="ExitDoor" />
        <Sign x={80} text="出口" />
        <Sign x={180} look="signDanger" />
        <Note x={130} text="Sign" />
        <BumpBlock x={300} />
        <CodeBlock x={380} digit={3} />
        <Note x={340} text="BumpBlock  CodeBlock" />
        <Crate x={520} push />
        <Crate x={620} size="big" drag />
        <Crate x={715} size="small" push />
        <Note x={620} text="Crate push / drag" />
        <FloorButton x={820} />
        <Note x={820} text="FloorButton" />
        <Figure who="monster" x={960} facesLeft />
        <SpeechBubble x={965} y={-20} text={'想过去？\n先说声你好！'} after={0.6} />
        <Note x={960} text="Figure  SpeechBubble" />
        <Platform x={1130} y={-30} />
        <Note x={1130} text="Platform" />
        <Board x={1300} y={-10} />
        <Note x={1300} text="Board" />
        <Cloud x={1470} y={-20} />
        <Note x={1470} text="Cloud" />
        <Key x={1600} />
        <LockedExit x={1740} />
        <Note x={1670} text="Key  LockedExit" />
        <Spikes x={1900} />
        <Note x={1900} text="Spikes" />
        <Item picture="wateringCan" x={2010} />
        <Note x={2010} text="Item" />
        <Prop picture="rock" x={2450} />
        <Crate name="cargo" size="small" x={2600} />
        <Balloon
          name="balloon1"
          x={2570}
          y={60}
          carries="cargo"
          at={{ x: 0, y: 52 }}
          height={160}
        />
        <Balloon
          name="balloon2"
          x={2630}
          y={70}
          color="Yellow"
          carries="cargo"
          at={{ x: 0, y: 52 }}
          height={150}
        />
        <Note x={2600} text="Balloon" />
        <Hero x={-290} bottomLimit={-1} />
      </Level>
    );
  }
}
