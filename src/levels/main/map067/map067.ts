import { call, delay, fadeOut, meanwhile, on, Sprite, tweenFloat } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { appear, cutScene, play, playOnce, remark, sound, splash, startOver } from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { rain } from './rain';
import { Visit } from './Visit';

const RAINBOW = { after: 2, seconds: 2, sound: 140 };

/**
 * 河神的妙用 His presents are good for nothing, but he is. Pulled off his column, the monster's god leaves a fountain,
 * the fountain brings rain, and the rain a rainbow to walk over.
 */
export class map067 extends mapBase {
  nodeFallKey = bind();
  nodeFallMonster = bind();
  nodeRiverGodKeyWater = bind(Visit);
  nodeRiverGodMonsterWater = bind(Visit);
  nodeFoothold = bind();
  nodeRainBow = bind();
  nodeOvercast = bind(Dark);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  /** Something has fallen into the river. The hero drowns by himself. */
  onMsgGameMap1(touch?: TriggerPayload): void {
    const thing = touch?.otherCollider?.node;
    if (thing !== this.nodeFallKey && thing !== this.nodeFallMonster) return;
    splash(thing);
    thing.active = false;
    if (thing === this.nodeFallKey) this.showRiverGodKey();
    else this.showRiverGodMonster();
  }

  /** This one stays wherever he is put, and his head bears the hero. */
  showRiverGodKey(): void {
    this.nodeRiverGodKeyWater.rise(
      () => {
        this.nodeRiverGodKeyWater.subside();
        this.nodeFoothold.active = true;
      },
      () => this._onSwallowed(),
    );
  }

  showRiverGodMonster(): void {
    this.nodeRiverGodMonsterWater.rise(
      () => this._makeWeather(),
      () => this._onSwallowed(),
    );
  }

  /** The door has swallowed a present. */
  private _onSwallowed(): void {
    const isLost = this.nodeRiverGodKeyWater.isOver && this.nodeRiverGodMonsterWater.isOver;
    const sigh = isLost ? startOver('河神全走了！\n重来吧') : '门又没锁，\n我是过不了河呀';
    remark(this.nodeRole, sigh);
  }

  private _makeWeather(): void {
    const { column } = this.nodeRiverGodMonsterWater;
    const bow = this.nodeRainBow.getComponentInChildren(Sprite)!;
    cutScene(
      this,
      playOnce(column, 'pq01t03'),
      play(column, 'pq03'),
      meanwhile(delay(1.2), on(column, fadeOut(0.3))),
      call(() => rain(this)),
      call(() => this.nodeOvercast.fall(0.6)),
      delay(RAINBOW.after),
      call(() => this.nodeOvercast.lift(RAINBOW.seconds)),
      appear(this.nodeRainBow),
      sound(RAINBOW.sound),
      tweenFloat(RAINBOW.seconds, 0, 0.5, (range) => void (bow.fillRange = range)),
    );
  }
}
