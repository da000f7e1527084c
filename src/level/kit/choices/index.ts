export * from './ChoiceRow';
export * from './Choices';
