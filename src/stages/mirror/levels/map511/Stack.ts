import { BoxCollider, Component, type Node, tweenTo } from '@/engine';
import { GameHero, HeroEvent } from '@/level/hero/GameHero';
import { animate, figureOf, GROUND_Y } from '@/level/kit';

/** Pixels that each double adds. */
export const STOREY = 70;
const WIDTH = 40;

/** On the hero: the doubles that he stands on. They move as he does, and make him taller and heavier. */
export class Stack extends Component {
  /** The first is right under him. */
  companyRoles: Node[] = [];

  private get _hero(): GameHero {
    return this.node.getComponent(GameHero)!;
  }

  override onLoad(): void {
    this.node.on(HeroEvent.ani, this.onAni, this);
    this.node.on(HeroEvent.scaleX, this.onScale, this);
  }

  /** The double becomes the new foot of the stack, where it stands. */
  add(double: Node): void {
    const { node, companyRoles, _hero: hero } = this;
    const size = companyRoles.push(double);
    node.y = double.y;
    double.stopAllActions();
    double.parent = node;
    double.scale = 1;
    double.zIndex = -size;
    hero.weight = 3 + size;
    this._growBody(STOREY * (size + 1));
    this.refreshPos();
    this.onScale();
  }

  private _growBody(height: number): void {
    const box = this.node.getComponent(BoxCollider)!;
    box.width = WIDTH;
    box.height = height;
    box.offsetY = height / 2;
    box.apply();
    this.node.height += STOREY;
  }

  refreshPos(): void {
    const { companyRoles } = this;
    const figures = [this._hero.spineRef, ...companyRoles];
    for (const [i, figure] of figures.entries()) {
      figure.setPosition(0, (companyRoles.length - i) * STOREY);
      if (i < companyRoles.length) figureOf(figure)!.setAttachment('shadow', null);
    }
  }

  onAni(names: string[]): void {
    for (const double of this.companyRoles) animate(double, ...names);
  }

  onScale(): void {
    const { scaleX } = this._hero.spineRef;
    for (const double of this.companyRoles) figureOf(double)!.node.scaleX = scaleX;
  }

  /** Only he goes through the door. They tumble down, side by side, and celebrate. */
  part(layer: Node): void {
    this._hero.spineRef.runAction(tweenTo(0.2, { y: 0 }));
    for (const [i, double] of this.companyRoles.splice(0).entries()) {
      double.moveInto(layer);
      double.runAction(tweenTo(0.35, { x: double.x + 40 - 80 * i, y: GROUND_Y }));
      animate(double, 'dance');
    }
  }
}
