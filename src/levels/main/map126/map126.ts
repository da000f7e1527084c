import {
  all,
  backOut,
  call,
  delay,
  jumpTo,
  meanwhile,
  type Node,
  on,
  put,
  RigidBody,
  rotateBy,
  tweenTo,
} from '@/engine';
import { bind, ScleableButton } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  type CutScene,
  cutScene,
  face,
  figureOf,
  GROUND_Y,
  hit,
  hopTo,
  knockDown,
  lose,
  play,
  pose,
  say,
  vanish,
  wear,
  win,
} from '@/level/kit';
import { Choices } from '@/level/kit/choices';
import { mgrSound } from '@/shell/sound/mgrSound';
import { INSTRUMENTS, type Instrument } from './instruments';
import { makeNote, Note } from './Note';
import { type Key, Score } from './Score';

/** px/s at which a note has to come down to move her. */
const MOVING = 500;
/** Her bubble is slow to open and gone at once: 1.5 s in all. */
const SPEECH = { open: 0.5, close: 0 };
const SOUND = { slipper: 173, moved: 129 };

/** “动人”的音乐 However well he plays, it leaves her cold. What moves her is a note, dropped from high enough. */
export class map126 extends mapBase {
  nodeRolePad = bind();
  nodeRoleGirl = bind();
  nodeRoleGirlSpine = bind();
  nodeButtons = bind(Choices);
  nodeYinFu = bind(Score);
  nodeFu = bind();

  selectYueQi: Instrument | null = null;
  /** No key counts just now. */
  _bIsTouch = false;
  private _prop: Node = null!;
  private _scolding: CutScene | null = null;
  private _bMoved = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRoleGirl: girl } = this;
    this.nodeYinFu.initYinFu();
    for (const instrument of INSTRUMENTS) {
      const button = this.find(`CC_nodeBtn${instrument.name}`)!.getComponent(ScleableButton)!;
      button.registerOnTouchCallback(() => this._choose(instrument));
    }
    cutScene(
      this,
      face(girl, 'left'),
      delay(0.5),
      call(() => this._role.bMoving || this._role.playAni('tanzou')),
      say(girl, '用音乐打动我！！', { ...SPEECH, stays: true }),
    );
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: () => this.nodeButtons.hide(),
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  onMsgGameMap1(touch?: TriggerPayload): void {
    if (touch?.selfCollider?.node === this.nodeRolePad && !this.selectYueQi)
      this.nodeButtons.show();
  }

  private _choose(instrument: Instrument): void {
    if (this.selectYueQi) return;
    const { nodeRole: hero } = this;
    const key = (name: Key) => ({ begin: () => this._judge(name) });
    this.selectYueQi = instrument;
    this._prop = this.find(`CC_node${instrument.name}`)!;
    this.controls.steer({ left: key('left'), right: key('right'), jump: key('jump') });
    figureOf(this._prop)!.timeScale = 1;
    cutScene(
      this,
      face(hero, 'right'),
      wear(hero, this._prop, 'root', { ...instrument.held, height: 0 }),
      pose(hero, 'tanzou'),
      call(() => this.nodeButtons.hide()),
      delay(0.6),
      on(this.nodeYinFu.node, tweenTo(0.3, { x: 0 }).ease(backOut)),
    );
  }

  // --- playing

  private _judge(key: Key): void {
    if (this._bIsTouch || this._bMoved) return;
    if (key === this.nodeYinFu.due) this.onPlayYF(this.selectYueQi!);
    else this.onError();
  }

  onPlayYF({ sound, note }: Instrument): void {
    const { nodeRole: hero, nodeYinFu: score } = this;
    const listen = () => (this._bIsTouch = false);
    mgrSound.play(sound);
    const floating = hero.parent!.addChild(makeNote({ x: hero.x + 75, y: hero.y + 50 }, note));
    floating.getComponent(Note)!.onGrab = listen;
    if (score.advance()) return;
    this._bIsTouch = true;
    cutScene(
      this,
      meanwhile(say(this.nodeRoleGirl, '一般般吧！', SPEECH)),
      delay(1.5),
      call(() => score.initYinFu()),
      call(listen),
    );
  }

  onError(): void {
    const { nodeRole: hero, nodeRoleGirl: girl, nodeFu: slipper } = this;
    this._bIsTouch = true;
    this.nodeYinFu.mark('wrong');
    if (this._scolding) return;
    this._scolding = cutScene(
      this,
      play(girl, 'shafa_shengqi'),
      meanwhile(say(girl, '你弹错了！！', SPEECH)),
      delay(1.4),
      play(girl, 'jj_atk', 'shafa_shengqi'),
      appear(slipper),
      on(slipper, put({ x: girl.x - 20, y: girl.y + 50 })),
      meanwhile(
        on(slipper, all(jumpTo(0.5, hero.x, GROUND_Y, 100, 0.6), rotateBy(0.5, 720))),
        vanish(slipper),
      ),
      delay(0.2),
      call(() => (figureOf(this._prop)!.timeScale = 0)),
      meanwhile(hopTo(this._prop, hero.parent!, { x: hero.x + 90, y: GROUND_Y + 18, angle: -70 })),
      knockDown(hero, { sound: SOUND.slipper }),
      lose(1),
    );
  }

  /** Something has touched her. */
  onMsgGameMap3(touch?: TriggerPayload): void {
    const { nodeRoleGirl: girl, nodeRoleGirlSpine: figure } = this;
    const note = touch?.otherCollider?.node;
    if (this._bMoved || !note?.getComponent(Note)) return;
    if (note.getComponent(RigidBody)!.linearVelocity.y > -MOVING) {
      if (!this._scolding) cutScene(this, say(girl, '轻飘飘的，没感觉', SPEECH));
      return;
    }
    this._bMoved = true;
    note.destroy();
    if (this._scolding?.isPlaying) this._scolding.stop();
    cutScene(
      this,
      vanish(this.nodeFu),
      meanwhile(say(girl, '是心动的声音啊！！', SPEECH)),
      hit(figure, { sound: SOUND.moved }),
      play(figure, 'daodi1', 'daodi2'),
      win(0.5),
    );
  }

  /** Both of them: he plays on, and she lies there. */
  override get winView(): WinView {
    return { ...this.wholeView, above: -50, width: 760 };
  }
}
