import { color, Graphics, type PrefabElement, ref } from '@/engine';
import { GameGraphics1 } from '@/level/components/GameGraphics1';
import { GROUND_Y, Ground, Hero, Level, type PlaceName, Sea } from '@/level/kit';
import { Campfire, HeatLines } from '@/level/kit/fire';
import { LevelStand } from '../kit/LevelStand';

/** Fire, a pit, water with sharks, and the outline of a house. */
export class TestKitElements extends LevelStand {
  override makeLevel(place: PlaceName): PrefabElement {
    return (
      <Level name="TestKitElements" title="水与火" place={place}>
        <Sea x={250} width={380} sharks={[-80, 70]} />
        <Ground to={-170} />
        <Ground from={-50} to={70} />
        <Ground from={430} />
        <Campfire x={-260}>
          <HeatLines />
        </Campfire>
        <Campfire name="cold" x={10} lit={false} />
        <node name="house" x={470} y={GROUND_Y + 60}>
          <Graphics fillColor={color('#ffe08a')} />
          <GameGraphics1 handle={ref('house', Graphics)} />
        </node>
        <Hero x={-370} />
      </Level>
    );
  }
}
