import {
  all,
  call,
  delay,
  easeIn,
  fadeIn,
  jumpTo,
  later,
  meanwhile,
  moveTo,
  on,
  rotateBy,
  scaleTo,
  type Vec2,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import {
  cutScene,
  face,
  hush,
  overlaps,
  play,
  Remarks,
  remark,
  say,
  sound,
  vanish,
  win,
  wobble,
} from '@/level/kit';
import { dissolve, dragTile, popIn, pounce } from '@/stages/words/kit';

const CUT_SOUND = 203;
const CLANG_SOUND = 130;
/** Of the helmet, above the middle of the tail. */
const HELMET_Y = 40;
/** Where the soldier stands aside when something sharp comes down on him. */
const ASIDE_X = -292;
/** The tail turns so many degrees while it flies. */
const SPIN = 5 * 360;

/** 如何回乡养老. The knife takes the tail off 甲, the armour, and leaves 田, the field: 解甲归田. */
export class map5002 extends mapBase {
  node1 = bind();
  nodeDao = bind();
  nodeDaoArea = bind();
  nodeTargetDao = bind();
  nodeDaoActionStart = bind();
  nodeDaoActionEnd = bind();
  nodeWord1 = bind();
  nodeWord1ActionEnd = bind();
  nodeWordTian = bind();
  nodeWordTianActionEnd1 = bind();
  nodeTian = bind();
  /** Shows where to cut, to who has tried elsewhere. */
  nodeMark = bind();
  nodeSoldier = bind();
  nodeHelmet = bind();
  /** What else a knife could be good for. */
  nodeTent = bind();
  nodeHouse = bind();
  nodeTree = bind();
  nodeSun = bind();

  /** In the middle of what he has come home to. */
  nodeHome = bind();

  private _post: Vec2 = { x: 0, y: 0 };
  private _clangCount = 0;
  private readonly _clangs = new Remarks([
    '当！好甲！\n……我是说，坏了',
    '正面砍不动，\n专砍它的尾巴！',
  ]);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  init(): void {
    this._post = this.nodeSoldier.position;
    const cut = { at: this.nodeTargetDao, by: this.nodeDaoArea, onDrop: () => this.doEndAction() };
    dragTile(this.nodeDao, { targets: [cut], onMiss: () => this._flinch() });
    cutScene(this, delay(0.6), say(this.nodeSoldier, '这身甲，穿了四十年……', { hold: 2.5 }));
  }

  override get winView(): WinView {
    return { at: this.nodeHome, above: 0, width: 610 };
  }

  private _flinch(): void {
    const { nodeDaoArea: edge, nodeSoldier: soldier, nodeWordTian: plate } = this;
    if (overlaps(edge, plate)) this._clang();
    else if (overlaps(edge, this.nodeHelmet)) this._jumpAside('我要退伍，\n不要理发！');
    else if (overlaps(this.nodeDao, soldier)) this._jumpAside('卸甲！\n不是卸我！');
    else if (overlaps(edge, this.nodeSun)) remark(soldier, '那是夕阳，\n不用你砍也会落');
    else if (overlaps(edge, this.nodeHouse)) remark(soldier, '别拆！\n我就剩这一间了');
    else if (overlaps(edge, this.nodeTent)) remark(soldier, '拆了帐篷，\n今晚我睡哪儿？');
    else if (overlaps(edge, this.nodeTree)) remark(soldier, '留着！\n我还要在树下打盹');
    else if (overlaps(edge, this.nodeTian)) remark(soldier, '种地用锄头，\n谁用刀啊？');
    else remark(soldier, '刀是好刀，\n可这儿没甲呀');
  }

  /** He doesn't go on chatting with a knife before his face. */
  private _jumpAside(words: string): void {
    const { nodeSoldier: soldier, _post: post } = this;
    const x = soldier.x === post.x ? ASIDE_X : post.x;
    cutScene(this, pounce(soldier, { x, y: post.y }));
    remark(soldier, words);
  }

  /** The plate is too hard for any knife. */
  private _clang(): void {
    wobble(this.nodeWordTian, CLANG_SOUND);
    wobble(this.nodeDao, null);
    this._clangs.by(this.nodeSoldier);
    if (++this._clangCount === 2) cutScene(this, on(this.nodeMark, fadeIn(0.5)));
  }

  doEndAction(): void {
    const { nodeDao, nodeSoldier, nodeDaoActionEnd: end, nodeWord1ActionEnd: post } = this;
    const { nodeHelmet: helmet, _post } = this;
    nodeDao.position = this.nodeDaoActionStart.position;
    nodeDao.angle = 0;
    cutScene(
      this,
      sound(CUT_SOUND),
      hush(nodeSoldier),
      // Where he has stood aside the knife comes by.
      meanwhile(later(() => (nodeSoldier.x === _post.x ? [] : pounce(nodeSoldier, _post)))),
      on(nodeDao, moveTo(0.5, end.x, end.y).ease(easeIn(1.5))),
      vanish(this.nodeTargetDao),
      all(on(this.node1, moveTo(0.5, post.x, post.y)), on(this.nodeWord1, rotateBy(0.5, SPIN))),
      call(() => (this.nodeWordTian.zIndex = 1)),
      pounce(this.nodeWordTian, this.nodeWordTianActionEnd1, 0.5),
      dissolve(0.3, this.nodeWordTian),
      popIn(this.nodeTian, 0.3),
      // On the tail it makes a scarecrow.
      call(() => helmet.moveInto(this.node1)),
      meanwhile(on(helmet, all(jumpTo(0.6, 0, HELMET_Y, 120), scaleTo(0.6, 1)))),
      face(nodeSoldier, 'right'),
      play(nodeSoldier, 'dance'),
      meanwhile(say(nodeSoldier, '解甲归田喽！', { stays: true })),
      win(2.5),
    );
  }
}
