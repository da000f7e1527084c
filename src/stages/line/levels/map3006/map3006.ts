import { call, later, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, type Saying, say, startOver } from '@/level/kit';
import { bodyOf, LineLevel, letGo } from '@/stages/line/kit';

/** px/s */
const PACE = 180;
/** x at which the load can't hit him any more. */
const SAFE = 300;
/** Under the cab, clear of the load. */
const FROM_THE_CAB: Saying = { at: { x: 0, y: 0 }, below: true, toThe: 'left', hold: 1.2 };

/** A crane drops its load on the way to the door. Down a plain roof it rolls, to fall on the hero where he comes out. */
export class map3006 extends LineLevel {
  nodeBoxs = bind();
  nodeDriver = bind();

  override taunt = '楼上的，看着点！';
  override cheer = '高空坠物，低头走路！';

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onFirstStroke(): void {
    letGo(...this.nodeBoxs.children);
    this._role.moveSpeed1 = PACE;
    this.setOff(0.5);
    const { nodeDriver: driver, nodeRole: hero } = this;
    cutScene(
      this,
      say(driver, '哎呀，手滑了！', FROM_THE_CAB),
      until(() => this._bDead || hero.x > SAFE),
      later(() =>
        say(driver, this._bDead ? startOver('你没事吧？重来吧') : '接得真稳！', FROM_THE_CAB),
      ),
    );
  }

  /** He lies there until the countdown ends. */
  onMsgGameMap1(): void {
    const hero = this.nodeRole;
    this.loseBy(
      call(() => (bodyOf(hero).enabledContactListener = false)),
      this.strikeDown(hero),
    );
  }
}
