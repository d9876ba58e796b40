import { defineConfig } from 'vite';
import { checks, target, transform } from './tools/build/olderBrowsers.ts';
import { packFiles } from './tools/build/packFiles.ts';
import { stampNames } from './tools/build/stampNames.ts';
import { writeLicenses } from './tools/build/writeLicenses.ts';

export default defineConfig({
  plugins: [writeLicenses(), stampNames(), packFiles()],
  server: {
    // Not the server's keys and players, because every website can read what `npm run dev` serves.
    fs: { allow: ['src', 'node_modules', 'test/browser'] },
  },
  build: {
    target,
    chunkSizeWarningLimit: 2500,
    rolldownOptions: {
      checks,
      transform,
      output: {
        // The developers' overlay tells what figures do by their classes.
        keepNames: true,
      },
    },
  },
});
