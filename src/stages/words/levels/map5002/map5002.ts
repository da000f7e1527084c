import { all, call, easeIn, meanwhile, moveTo, on, rotateBy } from '@/engine';
import { bind } from '@/framework';
import { cutScene, face, hush, play, say, sound, win } from '@/level/kit';
import { dissolve, dragTile, popIn, pounce, WordLevel } from '@/stages/words/kit';

const CUT_SOUND = 203;
/** The tail turns so many degrees while it flies. */
const SPIN = 5 * 360;

/** 如何回乡养老. The knife takes the tail off 甲, the armour, and leaves 田, the field: 解甲归田. */
export class map5002 extends WordLevel {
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

  protected init(): void {
    const cut = { at: this.nodeTargetDao, by: this.nodeDaoArea, onDrop: () => this.doEndAction() };
    dragTile(this.nodeDao, { targets: [cut] });
  }

  doEndAction(): void {
    const { nodeDao, nodeSoldier, nodeDaoActionEnd: end, nodeWord1ActionEnd: post } = this;
    nodeDao.position = this.nodeDaoActionStart.position;
    nodeDao.angle = 0;
    cutScene(
      this,
      sound(CUT_SOUND),
      hush(nodeSoldier),
      on(nodeDao, moveTo(0.5, end.x, end.y).ease(easeIn(1.5))),
      all(on(this.node1, moveTo(0.5, post.x, post.y)), on(this.nodeWord1, rotateBy(0.5, SPIN))),
      call(() => (this.nodeWordTian.zIndex = 1)),
      pounce(this.nodeWordTian, this.nodeWordTianActionEnd1, 0.5),
      dissolve(0.3, this.nodeWordTian),
      popIn(this.nodeTian, 0.3),
      face(nodeSoldier, 'right'),
      play(nodeSoldier, 'dance'),
      meanwhile(say(nodeSoldier, '解甲归田喽！', { stays: true })),
      win(2.5),
    );
  }
}
