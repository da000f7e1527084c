import { type Action, call, delay, easeOut, jumpTo, type Node, seq, until } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  cutScene,
  hit,
  play,
  remark,
  say,
  sound,
  startOver,
  vanish,
  wobble,
} from '@/level/kit';
import { type Shot, Timing } from '@/level/kit/timing';
import { Fans } from '@/sets/encore';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Pixels of the key's arc. */
const HEIGHTS: Record<Shot, number> = { low: 80, hit: 220, high: 360 };
/** Where it would come down, beyond the screen's edge, and after how many seconds. */
const FLIGHT = { beyond: 500, y: 20, seconds: 1 };
const VERDICTS: Record<Shot, string> = { low: '低啦！', hit: '好球！', high: '高射炮！' };
const SOUND = { kick: 172, window: 390 };

/** 开弓没有回头路 One kick has to send the key into the padlock. */
export class map503 extends mapBase {
  buttonShoot = bind(ActionPad, this.onTouchShoot);
  nodeBar = bind(Timing);
  nodeKey = bind(GameKey);
  nodeDoorEnd = bind();
  nodeFans = bind(Fans);
  nodeSleeper = bind();

  _bKeyAction = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgTrodden,
    });
  }

  /** Whoever comes back to the spot has nothing left to kick, and stays there. */
  onMsgGameMap1(): void {
    this.disableRoleMove();
    this.showBar();
    if (this._bKeyAction) remark(this.nodeRole, startOver('没有回头路……\n重来吧'));
    else this.nodeFans.cheer('就这一脚！', { stays: true });
  }

  /** The keeper sleeps through that too. */
  onMsgTrodden(): void {
    wobble(this.nodeSleeper);
    remark(this.nodeSleeper, '守门呢……别踩……', 1.4, { below: true });
  }

  showBar(): void {
    this.nodeBar.showBar();
    this.buttonShoot.show();
  }

  onTouchShoot(): void {
    if (this._bKeyAction) return;
    this._bKeyAction = true;
    this._role.playAni(['timen', 'idle'], true);
    mgrSound.play(SOUND.kick);
    this.enableRoleMove();
    this.buttonShoot.hide();
    const shot = this.nodeBar.stop();
    const { beyond, y, seconds } = FLIGHT;
    const flight = jumpTo(seconds, mgrDirector.width / 2 + beyond, y, HEIGHTS[shot]);
    this.nodeKey.node.runAction(flight.ease(easeOut(1.5)));
    cutScene(this, this._outcome(shot));
    this.nodeFans.cheer(VERDICTS[shot], { hold: 2 });
  }

  /** He has just the one key, so a miss is told: the sleeper is hit, or somebody's window. */
  private _outcome(shot: Shot): Action {
    const { nodeRole: hero, nodeSleeper: sleeper } = this;
    const key = this.nodeKey.node;
    const strikes = (thing: Node) =>
      seq(
        until(() => key.x >= thing.x - thing.width / 2),
        call(() => key.stopAllActions()),
      );
    if (shot === 'hit')
      return seq(
        strikes(this.nodeDoorEnd),
        call(() => this.nodeKey.doTake()),
      );
    if (shot === 'high')
      return seq(
        delay(FLIGHT.seconds),
        vanish(key),
        sound(SOUND.window),
        say(hero, startOver('好像踢到谁家玻璃了……\n重来吧')),
      );
    return seq(
      strikes(sleeper),
      vanish(key),
      hit(sleeper),
      play(sleeper, 'shengqi_idle'),
      say(sleeper, '谁踢的？！'),
      say(hero, startOver('踢着守门的了……\n重来吧')),
    );
  }
}
