import { readFileSync } from 'node:fs';
import { Hands } from '@/play/Hands';
import { newGame } from '@/play/newGame';
import { currentScene } from '@/play/openStage';
import '..';
import { app, EditBox, Label, type Node } from '@/engine';
import { mgrDebug } from '@/shell/debug/mgrDebug';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** A new game in this scene. Its server reads the real data files, and keeps what is saved in memory. */
export async function openForTest<Scene>(name: string) {
  mgrDebug.tempMapGridData = undefined;
  mgrDebug.tempTextureGridData = undefined;
  mgrDebug.tempPointLineData_Start = undefined;
  const game = await newGame();
  const saved: string[] = [];
  game.host.http.answer = ({ url, body }) => {
    if (!url.startsWith('/__files/')) return null;
    if (body) saved.push(body);
    return {
      status: 200,
      text: saved.at(-1) ?? readFileSync(url.replace('/__files/', ''), 'utf8'),
    };
  };
  mgrDirector.enterScene(name);
  await game.pass(0.2);
  const hands = new Hands(game.nextFrame, currentScene);
  const labelOf = (text: string) =>
    app.scene
      .getComponentsInChildren(Label)
      .findLast((label) => label.text === text && label.node.activeInScene)?.node;

  return {
    ...game,
    hands,
    saved,
    scene: currentScene() as Scene,
    reads: (text: string) => !!labelOf(text),
    /** Taps what bears the text, and waits for what comes of it. */
    async press(text: string, seconds = 0.5) {
      await hands.tap(labelOf(text)?.parent ?? text);
      await game.pass(seconds);
    },
    type(holder: Node, text: string) {
      const box = holder.getComponentInChildren(EditBox)!;
      box.focus();
      box.type(text);
      box.blur();
    },
  };
}
