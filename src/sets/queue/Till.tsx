import { call, until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds } from '@/level/GameMsgIds';
import { standsAt } from '@/level/kit/controls/Area';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { Trigger } from '@/level/kit/ground/Trigger';
import { GROUND_Y } from '@/level/measures';

/** The head of the queue. It sends `map2` when the hero comes there, also through the air. */
export const Till = ({ x }: { x: number }) => (
  <Trigger name="till" x={x} y={GROUND_Y + 150} width={40} height={300} msgId={GameMsgIds.map2} />
);

/** `serve` runs once, when the hero stands at the `Till` and his turn has come, whichever is so first. */
export function atTheTill(level: mapBase, isHisTurn: () => boolean, serve: () => void): void {
  const { nodeRole: hero } = level;
  const till = level.find('till')!;
  const isThere = () => standsAt(hero, till, (till.width + hero.width) / 2);
  cutScene(
    level,
    until(() => isHisTurn() && isThere()),
    call(serve),
  );
}
