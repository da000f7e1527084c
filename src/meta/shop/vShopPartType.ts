/*
 * Draws one tab and reports clicks on it. The list calls fillData with a type and whether it is
 * chosen; the tab keeps the type and hands it to the context when clicked. It doesn't mark itself
 * as chosen: the shop redraws the tabs for that.
 */
import { Label, Sprite } from '@/engine';
import { bind, type EventTouchEx, RolePartType, ScleableButton, ViewBase } from '@/framework';
import { DEEP_BLUE, WHITE } from '@/shell/kit/pieces';
import { mgrCfg } from '@/shell/tables/mgrCfg';

interface PartTypeContext {
  fOnClickType: (typeId: number) => void;
}

/**
 * A type without an entry gets an empty path.
 */
const ICONS: Record<number, string> = {
  [RolePartType.hat]: '2d/ui/shop/tabHat',
  [RolePartType.cloth]: '2d/ui/shop/tabClothes',
  [RolePartType.glasses]: '2d/ui/shop/tabGlasses',
  [RolePartType.circle]: '2d/ui/shop/tabBall',
};

/** A tab of the dress-up shop. */
export class vShopPartType extends ViewBase<PartTypeContext> {
  buttonBg = bind(ScleableButton, this.onTouchButtonBg);
  nodeFocus = bind();
  labelName = bind(Label);
  spriteIcon = bind(Sprite);

  typeId = 0;

  override _getResourceName(): string {
    return 'node/vShopPartType';
  }

  @ViewBase.requireResourceLoaded
  fillData(typeId: number, bSelected: boolean): void {
    this.typeId = typeId;
    this.labelName.text = mgrCfg.get_from_part_type_db(typeId)?.name ?? '';
    // Dark on the highlighted tab, white on the plain one, so the name stays readable.
    this.labelName.node.color = bSelected ? DEEP_BLUE : WHITE;
    this.spriteIcon.path = ICONS[typeId] ?? '';
    this.nodeFocus.active = bSelected;
  }

  onTouchButtonBg(event: EventTouchEx): void {
    if (event.isClick()) this.context.fOnClickType(this.typeId);
  }
}
