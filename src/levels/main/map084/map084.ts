import { instantiate } from '@/engine';
import { bind, bindSeries, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene } from '@/level/kit';
import { addStream, Marcher, march, Pulled, type Stream } from '@/sets/guns';
import { arrive } from './Allies';

/** Where the monsters come from and where they go, both beyond the screen. */
const WAY = { from: 740, to: -740 };
/** Seconds that the two who wait at the exit take for their shorter way. */
const VANGUARD_TIME = 5.92;
const BIG_PERCENT = 20;

/**
 * 英雄登场 One gun can just about hold the monsters off, but never get him past them. Help is behind him: a plunger pulls
 * off the door that the heroes are stuck behind.
 */
export class map084 extends mapBase {
  nodeDoorFalse = bind(Pulled);
  nodeMonsterParent = bind();
  nodeBulletParent = bind();
  spriteHero = bind();
  nodeHero = bindSeries();

  private _stream: Stream = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._stream = addStream(this, {
      spawn: () => this.genMonster(),
      gap: (age) => Tools.clampf((30 - age) / 30, 0.3, 0.5),
    });
    this.controls.onFirstMove(() => this.tryStartGame());
    this.nodeDoorFalse.onOpened = () =>
      cutScene(this, ...arrive(this.nodeHero, this.spriteHero, this.nodeBulletParent));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
  }

  tryStartGame(): void {
    for (const monster of this.nodeMonsterParent.children) {
      monster.runAction(march(monster, WAY.to, (monster.x - WAY.to) / VANGUARD_TIME));
    }
    this._stream.open();
  }

  genMonster(): void {
    const big = Tools.random(100) <= BIG_PERCENT;
    const monster = this.nodeMonsterParent.addChild(instantiate(Marcher({ x: WAY.from, big })));
    monster.runAction(march(monster, WAY.to));
  }

  onMsgGameEnd(): void {
    this._stream.close();
  }
}
