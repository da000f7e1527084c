export const MOAT = { from: -70, to: 100 };
