export { EditBox, EditBoxEvent } from './EditBox';
export { Layout, type LayoutAlign, type LayoutType } from './Layout';
export { ProgressBar } from './ProgressBar';
export { ScrollEvent, ScrollView } from './ScrollView';
export { Slider, SliderEvent } from './Slider';
export { Toggle, ToggleEvent } from './Toggle';
export { Widget } from './Widget';
