import { DifferencesLevel, drift } from '@/stages/differences/kit';
import { Cars } from './Cars';
import { Drinks } from './Drinks';
import { addDecoys } from './decoys';

/** px/s of the clouds. */
const WIND = 30;

/** 游乐园冒险. Two bottles fizz in the right picture only. Opened in the car, one of them drives it away. */
export class map2008 extends DifferencesLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const cars = new Cars(this);
    cars.begin();
    new Drinks(this, cars).begin();
    this.awaitTap(this.pair('nodeProp#_1'));
    addDecoys(this);
    drift(this.pair('nodeYun1', 'nodeYun3'), WIND);
    drift(this.pair('nodeYun2', 'nodeYun4'), WIND);
  }
}
