export { lose, win } from '@/stages/line/line.play';
