import { defineConfig } from 'vite';
import { stampNames } from './tools/build/stampNames.ts';

export default defineConfig({
  plugins: [stampNames()],
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1200,
    rolldownOptions: {
      output: {
        // Libraries change seldom: a new version of the game leaves them in the players' caches.
        codeSplitting: { groups: [{ name: 'drawing', test: /node_modules/ }] },
      },
    },
  },
});
