import {
  all,
  call,
  delay,
  easeIn,
  fadeIn,
  jumpTo,
  meanwhile,
  moveTo,
  on,
  rotateBy,
  scaleTo,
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

  /** In the middle of what he has come home to. */
  nodeHome = bind();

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
    else if (overlaps(edge, this.nodeHelmet)) remark(soldier, '我要退伍，\n不要理发！');
    else if (overlaps(edge, soldier)) remark(soldier, '卸甲！\n不是卸我！');
    else remark(soldier, '刀是好刀，\n可这儿没甲呀');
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
    const { nodeHelmet: helmet } = this;
    nodeDao.position = this.nodeDaoActionStart.position;
    nodeDao.angle = 0;
    cutScene(
      this,
      sound(CUT_SOUND),
      hush(nodeSoldier),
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
