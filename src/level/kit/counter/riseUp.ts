import {
  type Action,
  all,
  clone,
  destroySelf,
  fadeOut,
  Label,
  moveBy,
  type Node,
  seq,
  type Vec2,
} from '@/engine';

const brieflySeen = () => seq(moveBy(0.3, 0, 20), all(moveBy(0.3, 0, 20), fadeOut(0.3)));

/** A copy of a hidden label tells of a gain or a loss, such as "+5": it rises from a place of their parent, and fades. */
export function riseUp(
  template: Node,
  text: string,
  from: Vec2,
  rise: Action = brieflySeen(),
): void {
  const label = template.parent!.addChild(clone(template));
  label.getComponent(Label)!.text = text;
  label.position = from;
  label.active = true;
  label.runAction(seq(rise, destroySelf()));
}
