export { slidePads } from '@/level/scene/slidePads';
export * from './ChoiceRow';
export * from './Choices';
