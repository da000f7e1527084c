import { all, call, delay, easeIn, meanwhile, moveTo, on, rotateBy } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  cutScene,
  face,
  fling,
  hush,
  overlaps,
  play,
  remark,
  say,
  sound,
  vanish,
  win,
} from '@/level/kit';
import { dissolve, dragTile, popIn, pounce } from '@/stages/words/kit';

const CUT_SOUND = 203;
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
  nodeSoldier = bind();
  nodeHelmet = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  init(): void {
    const cut = { at: this.nodeTargetDao, by: this.nodeDaoArea, onDrop: () => this.doEndAction() };
    dragTile(this.nodeDao, { targets: [cut], onMiss: () => this._flinch() });
    cutScene(this, delay(0.6), say(this.nodeSoldier, '这身甲，穿了四十年……', { hold: 2.5 }));
  }

  private _flinch(): void {
    const bAtHim = overlaps(this.nodeDaoArea, this.nodeSoldier);
    remark(this.nodeSoldier, bAtHim ? '砍甲，不是砍我！' : '刀口要对准“甲”');
  }

  doEndAction(): void {
    const { nodeDao, nodeSoldier, nodeDaoActionEnd: end, nodeWord1ActionEnd: away } = this;
    nodeDao.position = this.nodeDaoActionStart.position;
    nodeDao.angle = 0;
    cutScene(
      this,
      sound(CUT_SOUND),
      hush(nodeSoldier),
      on(nodeDao, moveTo(0.5, end.x, end.y).ease(easeIn(1.5))),
      vanish(this.nodeTargetDao),
      all(on(this.node1, moveTo(0.5, away.x, away.y)), on(this.nodeWord1, rotateBy(0.5, SPIN))),
      meanwhile(dissolve(0.3, this.node1)),
      call(() => (this.nodeWordTian.zIndex = 1)),
      pounce(this.nodeWordTian, this.nodeWordTianActionEnd1, 0.5),
      dissolve(0.3, this.nodeWordTian),
      popIn(this.nodeTian, 0.3),
      fling(this.nodeHelmet, { sound: null }),
      face(nodeSoldier, 'right'),
      play(nodeSoldier, 'dance'),
      meanwhile(say(nodeSoldier, '解甲归田喽！', { stays: true })),
      win(2.5),
    );
  }
}
