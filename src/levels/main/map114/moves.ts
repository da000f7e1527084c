/** What the show dances, in its order, and what the buttons offer. */
export const SHOW_MOVES = ['jzw01', 'jzw02', 'jzw04'];
export const BUTTON_MOVES = ['jzw01', 'jzw02', 'jzw03'];

/** x of the buttons in their row. */
export const SLOTS = [-150, 0, 150];
/** Where a dancer stands on his button, arms and all. */
export const ON_CARD = { y: -40, scale: 0.88 };

/** The girl speaks from under her feet during the show: above her is the television, to her left are the cards. */
export const UNDER_HER = { at: { x: 36, y: 0 }, toThe: 'right', below: true } as const;
