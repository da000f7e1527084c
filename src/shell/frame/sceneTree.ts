import { app, Camera, Node } from '@/engine';

/**
 * The fixed tree in which all views hang:
 *
 *     main > Canvas > root > sceneRoot   the current scene
 *                          > UIRoot      dialogs and tips
 *                   > Main Camera
 *
 * Layers of a scene change lie on `root`, above both.
 */
function runMainScene(): void {
  const scene = new Node('main');
  const canvas = scene.addChild(new Node('Canvas'));
  const root = canvas.addChild(new Node('root'));
  root.addChild(new Node('sceneRoot'));
  root.addChild(new Node('UIRoot'), 1);
  canvas.addChild(new Node('Main Camera')).addComponent(Camera);
  app.runScene(scene);
}

/** The tree is made when somebody first asks for a part of it. */
export function getCanvas(): Node {
  if (app.scene.name !== 'main') runMainScene();
  return app.scene.getChildByName('Canvas')!;
}

export const getRoot = () => getCanvas().getChildByName('root')!;
export const getSceneRoot = () => getRoot().getChildByName('sceneRoot')!;
export const getUIRoot = () => getRoot().getChildByName('UIRoot')!;
