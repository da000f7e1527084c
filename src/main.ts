import { startBrowser } from '@/engine';

/** The game's code arrives while the browser makes itself ready to draw. */
async function loadGame() {
  const game = await import('./game');
  game.fetchFirstScenes();
  return game;
}

const screen = startBrowser(document.getElementById('game')!);
const game = await loadGame();
await screen;
game.startGame();
