/*
 * Links the seed box, the field and the harvest through messages. A bump on the box throws a seed,
 * a touched seed goes to Field for planting, a ripe melon that is touched is harvested, and one
 * that falls from high up bursts into new seeds. The first ten melons go to the neighbour, who
 * then drops the key and leaves; later ones go to the hero.
 */
import {
  call,
  delay,
  destroySelf,
  fadeOut,
  forever,
  jumpTo,
  Label,
  meanwhile,
  type Node,
  on,
  put,
  seq,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { appear, cutScene, popShut, puff, say, sound, vanish, walkTo, wobble } from '@/level/kit';
import { showLevelTip } from '@/level/showLevelTip';
import { calPercent } from './calPercent';
import { Field } from './Field';
import { Melon } from './Melon';

/**
 * Also written as the starting text of the neighbour's bubble in the prefab.
 */
const WANTED = 10;
/** Seconds that the box needs for a seed. */
const SEED_DELAY = 50;
const SOUND = { kept: 120, given: 121, burst: 173 };

/** 粒粒皆辛苦. The box would take eight minutes for ten melons. One that is dropped from high up has ten seeds in it. */
export class map112 extends mapBase {
  labelCount = bind(Label);
  labelPercent = bind(Label);
  labelTime = bind(Label);
  labelWord = bind(Label);
  nodeBox = bind();
  nodeBubble = bind();
  nodeDoorFalse = bind(GameDoor);
  nodeField = bind(Field);
  nodeKey = bind();
  nodeNpc = bind();

  /**
   * Seconds until the box gives again; at 0 it is ready.
   */
  private seedDelayTime = 0;
  /** Melons harvested, and those of them that have reached the neighbour. */
  private allCount = 0;
  /**
   * Runs behind allCount by the melons in flight: allCount decides on touch who gets one, this one
   * decides on arrival when she has enough.
   */
  private realCount = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const tick = call(() => this._tickBox());
    cutScene(this, forever(seq(delay(1), tick)));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.bodyFall]]: this.onMsgGameBodyFall,
    });
  }

  // --- seeds

  private _tickBox(): void {
    // The tick runs on its own second and not from the bump, so the first one may come early and a
    // wait of 50 lasts between 49 and 50 s.
    this.seedDelayTime = Math.max(0, this.seedDelayTime - 1);
    this.labelTime.text = this.seedDelayTime ? Tools.formatTime(this.seedDelayTime, '%M:%S') : '';
  }

  /** He has bumped the box. */
  onMsgGameMap1(): void {
    if (this.seedDelayTime > 0) {
      showLevelTip('等一等~');
      return;
    }
    this.seedDelayTime = SEED_DELAY;
    // Lands at x -150 to -240, left of the box at -50 and away from the plots.
    this.nodeField.throwSeed(this.nodeBox.position, -Tools.random(150, 240), 150);
  }

  /** He has touched a seed. */
  onMsgGameMap2(payload?: TriggerPayload): void {
    this.nodeField.tryPutSeedToSoil(payload!.selfCollider!.node);
  }

  onMsgGameBodyFall(payload?: { bodyRef?: { node: Node } }): void {
    const melon = payload!.bodyRef!.node;
    // Comes before boomSeed, which destroys the melon whose position is needed here.
    puff(melon, melon.worldPosition, SOUND.burst);
    this.nodeField.boomSeed(melon);
  }

  // --- the harvest

  /** He has touched a melon. */
  onMsgGameMap3(payload?: TriggerPayload): void {
    const melon = payload!.selfCollider!.node.getComponent(Melon)!;
    if (!melon.isRipe) return;
    // Clears isRipe at once, so a further touch stops at the check above and the melon isn't
    // counted twice.
    melon.pick();
    // Counted first and compared afterwards: the tenth melon is still hers, the eleventh is his.
    const isHers = ++this.allCount <= WANTED;
    this.labelCount.text = String(this.allCount);
    // Rounded down: one melon gives 2.5 and shows 2, ten show 25.
    this.labelPercent.text = String(Math.floor(100 * calPercent(this.allCount)));
    const { x, y } = isHers ? this.nodeNpc : this.nodeRole;
    cutScene(
      this,
      sound(isHers ? SOUND.given : SOUND.kept),
      on(melon.node, jumpTo(0.5, x, y + 40, 100)),
      call(() => void (isHers && this._deliver())),
      on(melon.node, destroySelf()),
    );
  }

  private _deliver(): void {
    this.labelWord.text = String(WANTED - ++this.realCount);
    wobble(this.nodeNpc, null);
    // Waits for the tenth to land, not to be touched. Just ten melons ever come here, so she
    // leaves once.
    if (this.realCount === WANTED) this._leave();
  }

  private _leave(): void {
    const { nodeNpc: neighbour, nodeKey: key, nodeDoorFalse: door } = this;
    const { x, y } = neighbour;
    // The key is put in her place before it appears, then hops 100 to the left, from x -295 to
    // -395, just short of the door at -435. The door opens when she has reached it and shuts once
    // she has faded out, so the hero still needs the key.
    cutScene(
      this,
      popShut(this.nodeBubble),
      meanwhile(say(neighbour, '瓜够啦，钥匙给你放门口了！', { hold: 2 })),
      on(key, put({ x, y: y + 40 })),
      appear(key),
      meanwhile(on(key, jumpTo(0.5, x - 100, -100, 100))),
      walkTo(neighbour, door.node),
      call(() => door.doOpen()),
      on(neighbour, fadeOut(0.3)),
      vanish(neighbour),
      call(() => door.doClose()),
    );
  }
}
