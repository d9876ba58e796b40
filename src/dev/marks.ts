/** Notes on the page's root element, by which tools outside follow what the game does. */
export const marks: DOMStringMap = document.documentElement.dataset;
