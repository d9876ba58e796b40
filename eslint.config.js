import importX from 'eslint-plugin-import-x';
import compat from 'eslint-plugin-compat';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import tseslint from 'typescript-eslint';
import { circles } from './tools/lint/circles.js';
import { floors } from './tools/lint/floors.js';

const SCRIPT_GLOBALS = ['console', 'process', 'Buffer', 'URL', 'performance', 'setTimeout', 'document', 'window', 'location', 'fetch', 'Image', 'Path2D', 'OffscreenCanvas', 'createImageBitmap', 'requestAnimationFrame'];

export default tseslint.config(
  { ignores: ['dist/', 'public/', 'node_modules/', '.cache/', 'art/**/view/'] },
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.recommended],
    plugins: { 'import-x': importX, house: { rules: { circles, floors } } },
    settings: { 'import-x/resolver-next': [createTypeScriptImportResolver()], 'import-x/extensions': ['.ts'] },
    rules: {
      'import-x/no-cycle': ['error', { ignoreExternal: true }],
      'house/floors': 'error',
      'house/circles': 'error',
      '@typescript-eslint/consistent-type-imports': 'error',
      '@typescript-eslint/no-non-null-assertion': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'always' }],
      '@typescript-eslint/no-unsafe-declaration-merging': 'off',
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    // Scripts that generate art or help with the build run in Node, and those that draw pictures run in a browser.
    files: ['**/*.js', '**/*.mjs'],
    plugins: { 'import-x': importX },
    settings: { 'import-x/extensions': ['.js', '.mjs'] },
    languageOptions: { globals: Object.fromEntries(SCRIPT_GLOBALS.map(name => [name, 'readonly'])) },
    rules: {
      'import-x/no-cycle': ['error', { ignoreExternal: true }],
      'import-x/named': 'error',
      'no-undef': 'error',
      'no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      'no-unreachable': 'error',
      'no-dupe-keys': 'error',
      'no-self-assign': 'error',
      'no-redeclare': 'error',
      'no-var': 'error',
      'prefer-const': 'error',
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    // Players' browsers may be years old. Their oldest versions are under "browserslist" in package.json.
    files: ['src/**/*.ts'],
    ignores: ['**/*.test.ts', '**/testing*.ts', 'src/dev/**'],
    plugins: { compat },
    // The game adds the first one by itself (`olderLanguage.ts`), and checks for the others before it uses them.
    settings: { polyfills: ['Object.hasOwn', 'BroadcastChannel', 'navigator.vibrate'] },
    rules: {
      'compat/compat': 'error',
      'no-restricted-syntax': ['error', { selector: 'PrivateIdentifier', message: 'The build makes # names slow for old browsers. Use private.' }],
    },
  },
  {
    // Above the engine, time and random numbers must come from the game's own sources, so that pause, slow motion and
    // simulated matches work.
    files: ['src/**/*.ts'],
    ignores: ['src/engine/**', 'src/startPage.ts', 'src/dev/marks.ts', 'src/testing.ts', '**/*.test.ts'],
    rules: {
      'no-restricted-globals': ['error', 'setTimeout', 'setInterval', 'requestAnimationFrame', 'performance', 'window', 'document', 'localStorage', 'fetch'],
      'no-restricted-properties': ['error', { object: 'Math', property: 'random' }, { object: 'Date', property: 'now' }],
    },
  },
);
