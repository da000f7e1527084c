import type { PrefabElement } from '@/engine';
import { ExitDoor, Ground, Hero, Level, type PlaceName } from '@/level/kit';
import { type FURNITURE, Furniture } from '@/level/kit/rooms';
import { LevelStand } from '../kit/LevelStand';

type Kind = keyof typeof FURNITURE;

const ROOMS: Partial<Record<PlaceName, Kind[]>> = {
  bedroom: ['nightstand', 'bed', 'wardrobe'],
  livingRoom: ['floorLamp', 'sofa'],
  indoor: ['chair', 'table', 'bookcase'],
  stage: ['speaker', 'microphone', 'speaker'],
  shop: ['housePlant', 'shelf', 'counter'],
  office: ['cooler', 'cabinet'],
};
const PLACES_X = [-190, -20, 190];

/** The rooms with their furniture; "q" goes from one to the next. */
export class TestKitRooms extends LevelStand {
  override makeLevel(wanted: PlaceName): PrefabElement {
    const place = ROOMS[wanted] ? wanted : 'indoor';
    this._place = place;
    return (
      <Level name="TestKitRooms" title="屋子里的家具" place={place}>
        <Ground />
        {ROOMS[place]!.map((kind, i) => (
          <Furniture kind={kind} x={PLACES_X[i]} carries />
        ))}
        {place === 'office' && <Furniture kind="officeChair" x={-110} carries />}
        <ExitDoor x={390} />
        <Hero x={-320} />
      </Level>
    );
  }
}
