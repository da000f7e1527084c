import { startBrowser } from '@/engine';

// The game's code arrives while the browser makes itself ready to draw.
const screen = startBrowser(document.getElementById('game')!);
const { startGame } = await import('./app/game');
await screen;
startGame();
