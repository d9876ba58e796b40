/* eslint-disable @typescript-eslint/consistent-type-imports */

/** Checks at compile time that two modules have the same exports. The build replaces the first one with the second. */
type Door<Page, Mini extends Page> = [Page, Mini];

export type Doors = [
  Door<typeof import('../decodePicture.ts'), typeof import('./decodePicture.ts')>,
  Door<typeof import('../decodeSound.ts'), typeof import('./decodeSound.ts')>,
  Door<typeof import('../fetchFile.ts'), typeof import('./fetchFile.ts')>,
  Door<typeof import('../gameFont.ts'), typeof import('./gameFont.ts')>,
  Door<typeof import('../meshDecoder.ts'), typeof import('./meshDecoder.ts')>,
  Door<typeof import('../page.ts'), typeof import('./page.ts')>,
  Door<typeof import('../pointerInput.ts'), typeof import('./pointerInput.ts')>,
  Door<typeof import('../request.ts'), typeof import('./request.ts')>,
  Door<typeof import('../screen.ts'), typeof import('./screen.ts')>,
  Door<typeof import('../secureRandom.ts'), typeof import('./secureRandom.ts')>,
  Door<typeof import('../tabs.ts'), typeof import('./tabs.ts')>,
  Door<typeof import('../textStore.ts'), typeof import('./textStore.ts')>,
  Door<Pick<import('../TextField.ts').TextField, keyof import('../TextField.ts').TextField>, import('./TextField.ts').TextField>,
];
