import { app, type Node } from '@/engine';
import { nameOf, offScreenBy, spotOf, touchables, whyUnseen } from '@/play/aim';
import { findStage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import { playFileOf } from '@/play/playFiles';
import { playStage } from '@/play/playStage';
import type { Check } from './Check';
import { openView, VIEWS } from './views';

/** Pixels each way. A thumb wants 44; a little less is borne. */
const SMALLEST = 40;
/** Frames between two looks, and looks after which a thing has had time to pop up. */
const GLANCE = 15;
const SETTLED = 4;
/** Seconds for which a view is looked at. */
const VIEW_TIME = 3;

/** Keeps the largest size at which each thing that takes touches has been shown. */
class Tape {
  private readonly _sizes = new Map<Node, { name: string; looks: number; size: number[] }>();

  measure(): void {
    if (app.frame % GLANCE) return;
    for (const node of touchables().filter(isMeantForThumbs)) {
      const { a, b, c, d } = node.worldTransform;
      const size = [node.width * Math.hypot(a, b), node.height * Math.hypot(c, d)];
      const known = this._sizes.get(node) ?? { name: nameOf(node), looks: 0, size };
      if (Math.min(...size) > Math.min(...known.size)) known.size = size;
      known.looks++;
      this._sizes.set(node, known);
    }
  }

  get tooSmall(): string[] {
    const small = [...this._sizes.values()].filter(
      ({ looks, size }) => looks >= SETTLED && Math.round(Math.min(...size)) < SMALLEST,
    );
    return [
      ...new Set(small.map(({ name, size }) => `${name} ${size.map(Math.round).join(' x ')}`)),
    ];
  }
}

/** What has others in it may only be listening to those. */
const isMeantForThumbs = (node: Node) =>
  !whyUnseen(node) && !offScreenBy(spotOf(node)) && touchables(node).length === 1;

/** Whatever takes touches and is shown, in a view or during a playthrough, is large enough for a thumb. */
export const thumbs: Check = {
  others: VIEWS,

  async run(place, { seed }) {
    const game = await newGame({ seed });
    const tape = new Tape();
    const nextFrame = () => game.nextFrame().then(() => tape.measure());
    if (VIEWS.includes(place)) {
      await openView(place, game);
      for (let frames = 0; frames < VIEW_TIME * 60; frames++) await nextFrame();
      const complaint = game.host.complaints.find((text) => text.includes('Error'));
      if (complaint) throw new Error(`It may need a context in checks/views.ts: ${complaint}`);
    } else {
      const stage = findStage(place);
      const { win, terms } = await playFileOf(stage);
      await playStage(stage, win, nextFrame, { seed, terms });
    }
    const { tooSmall } = tape;
    const text = tooSmall.length ? `too small: ${tooSmall.join(', ')}` : 'all can be hit';
    return [{ passed: !tooSmall.length, text: `thumbs: ${text}`, seconds: app.time }];
  },
};
