export * from './ChoiceRow';
export * from './Choices';
export { slidePads } from '@/level/scene/slidePads';
