import { call, clone, delay, destroySelf, forever, seq } from '@/engine';
import { bind, Tools } from '@/framework';
import { remark } from '@/level/kit';
import { DifferencesLevel, dragTogether } from '@/stages/differences/kit';
import { Bystanders } from './Bystanders';
import { Campfires } from './Campfires';
import { addDecoys, wakeSnakes } from './decoys';
import { Hives } from './Hives';

/** Seconds between two drops and that each lasts; pixels to the left and right of the cloud's middle. */
const RAIN = { every: 0.2, lasts: 3, left: 25, right: 30 };

/** 露营需小心. Only one cloud rains, so only one fire goes out; only one hive burns, so only one has bees left. */
export class map2004 extends DifferencesLevel {
  nodeYun1_1 = bind();
  nodeRain = bind();
  nodeLayer = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const clouds = this.pair('nodeYun#_1');
    const showers = this.pair('nodeShower#');
    this.awaitFind(clouds, {
      // Who has noticed the rain taps that.
      also: showers,
      onFound: () => {
        remark(clouds.left, '我就爱哭……');
        remark(clouds.right, '我可没哭！');
      },
    });
    dragTogether(clouds, { onMove: ({ position }) => showers.set({ position }) });
    const drop = call(() => this._letDropFall());
    this.nodeLayer.runAction(forever(seq(delay(RAIN.every), drop)));

    const hives = new Hives(this);
    const fires = new Campfires(this);
    const snakes = this.pair('nodeSnake#');
    const rearSnakes = wakeSnakes(this, snakes);
    // Who wants the boulder aside.
    snakes.onTouch((event) => {
      if (!event.isPull()) return;
      rearSnakes();
      this.chat(snakes, '别推我家门！\n嘶~');
    });
    const bystanders = new Bystanders(this, rearSnakes);
    hives.begin(() => fires.remind());
    fires.begin((flame) => {
      hives.holdFlame(flame);
      bystanders.holdFlame(flame);
    });
    addDecoys(this);
  }

  private _letDropFall(): void {
    const drop = this.nodeLayer.addChild(clone(this.nodeRain));
    drop.worldPosition = this.nodeYun1_1.worldPosition;
    drop.x += Tools.random(-RAIN.left, RAIN.right);
    drop.active = true;
    drop.runAction(seq(delay(RAIN.lasts), destroySelf()));
  }
}
