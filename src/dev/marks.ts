/** Data attributes of the page's root element, by which tools outside the page follow what the game does. */
export const marks: DOMStringMap = document.documentElement.dataset;
