import { renderSettings } from '@/engine';

// Ropes, drawn lines and tilted things look ragged without it.
renderSettings.antialias = true;
