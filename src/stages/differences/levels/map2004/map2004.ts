import { call, clone, delay, destroySelf, forever, seq } from '@/engine';
import { bind, Tools } from '@/framework';
import { DifferencesLevel, dragTogether } from '@/stages/differences/kit';
import { Campfires } from './Campfires';
import { addDecoys } from './decoys';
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
    // Who has noticed the rain taps that.
    this.awaitFind(clouds, { also: showers });
    dragTogether(clouds, { onMove: ({ position }) => showers.set({ position }) });
    const drop = call(() => this._letDropFall());
    this.nodeLayer.runAction(forever(seq(delay(RAIN.every), drop)));

    const hives = new Hives(this);
    hives.begin();
    new Campfires(this).begin((flame) => hives.holdFlame(flame));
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
