import { call, delay, fadeOut, meanwhile, moveTo, on, quadOut, Sprite, tweenFloat } from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  GROUND_Y,
  lastWord,
  play,
  playOnce,
  remark,
  setBodily,
  sound,
  splash,
  startOver,
  vanish,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { rain } from './rain';
import { Visit } from './Visit';

const RAINBOW = { after: 2, seconds: 2, sound: 140 };

/** From where the god tells the hero what he thinks of his part in this, and the seconds of his way there. */
const COMPLAINT = {
  x: 290,
  y: GROUND_Y + 6,
  seconds: 0.7,
  plug: '堂堂河神……\n就当个瓶塞？！',
  stone: '堂堂河神……\n就当块垫脚石？！',
};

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
      () => this._sigh('门又没锁，\n我是过不了河呀'),
    );
  }

  showRiverGodMonster(): void {
    this.nodeRiverGodMonsterWater.rise(
      () => this._makeWeather(),
      () => this._sigh('礼物没用，\n有用的是河神吧？'),
    );
  }

  /** The door has swallowed a present. */
  private _sigh(line: string): void {
    const isLost = this.nodeRiverGodKeyWater.isOver && this.nodeRiverGodMonsterWater.isOver;
    remark(
      this.nodeRole,
      isLost ? startOver('河神全走了！\n早该拽住一个，重来吧') : line,
      isLost ? undefined : 2,
    );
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

  /** Wherever the player has put him, he comes. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { x, y, seconds, plug, stone } = COMPLAINT;
    const bOverTheRainbow = this.nodeRainBow.active;
    const { god, figure, offers } = bOverTheRainbow
      ? this.nodeRiverGodMonsterWater
      : this.nodeRiverGodKeyWater;
    setBodily(god, false);
    cutScene(
      this,
      delay(0.6),
      vanish(...offers),
      on(god, moveTo(seconds, x, y).ease(quadOut)),
      play(figure, 'anger'),
      lastWord(figure, bOverTheRainbow ? plug : stone, { at: { x: -56, y: 70 }, toThe: 'left' }),
    );
  }

  /** With what the god says. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 75, width: 600 };
  }
}
