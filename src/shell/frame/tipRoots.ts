import { Node } from '@/engine';
import { Const } from '@/framework';
import { getUIRoot } from './sceneTree';

/** Under it float tips and effects. It goes with its scene and is made anew when it is next needed. */
export const getTipRootNode = () => rootNamed('__tip_root__', Const.GLOBAL_ORDER_TIP);

export const getTipIconRootNode = () => rootNamed('__tip_icon_root__', Const.GLOBAL_ORDER_TIP_ICON);

function rootNamed(name: string, order: number): Node {
  const root = getUIRoot();
  return root.getChildByName(name) ?? root.addChild(new Node(name), order);
}
