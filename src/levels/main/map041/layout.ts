/** Height of the sea bed. The pads lie in its sand, and nothing that swims is behind them. */
export const BED = -150;
