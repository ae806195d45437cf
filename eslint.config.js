import { readdirSync } from 'node:fs';
import angular from 'angular-eslint';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import importX from 'eslint-plugin-import-x';
import tseslint from 'typescript-eslint';

/** Imports only run down the stairs: boot and frame → features → shared → core. */
const STAIRS = [
  'core',
  'shared',
  'features',
  ['frame', 'boot', 'app.ts', 'app.config.ts', 'app.routes.ts'],
];
const fences = STAIRS.slice(0, -1).map((room, step) => ({
  target: `./src/app/${room}`,
  from: STAIRS.slice(step + 1)
    .flat()
    .map((above) => `./src/app/${above}`),
}));

/** What a feature keeps to itself: its screens, and its store but for other adapters and stores. */
const FEATURES = './src/app/features';
const doors = readdirSync(FEATURES).flatMap((feature) => {
  const own = `${FEATURES}/${feature}`;
  const others = `${FEATURES}/!(${feature})`;
  const screens = {
    target: `${own}/**`,
    from: `${others}/**/*-page/**`,
    message: 'A screen’s pieces are its own: move what others place out of its folder.',
  };
  const stores = {
    target: [`${own}/!(*.adapter|*.routes).ts`, `${own}/!(store)/**/*.ts`],
    from: `${others}/store/**`,
    message: 'Ask the adapter.',
  };
  // The road of money writes into the stores of all that it moves.
  return feature === 'checkout' ? [screens] : [screens, stores];
});

export default tseslint.config(
  { ignores: ['dist/', '.angular/', 'node_modules/', 'test-results/', 'src/assets/'] },
  {
    files: ['**/*.ts'],
    extends: [...tseslint.configs.recommended, ...angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    languageOptions: {
      parserOptions: {
        project: ['tsconfig.{app,spec,node}.json', 'bench/empty-page/tsconfig.json'],
      },
    },
    plugins: { 'import-x': importX },
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver()],
      // Without them no TypeScript file is read, and every circle passes.
      'import-x/extensions': ['.ts'],
    },
    rules: {
      'import-x/no-cycle': 'error',
      '@typescript-eslint/no-floating-promises': [
        'error',
        {
          allowForKnownSafeCalls: [
            { from: 'package', package: 'node:test', name: ['describe', 'it'] },
          ],
        },
      ],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      '@angular-eslint/component-selector': 'off',
      '@angular-eslint/directive-selector': 'off',
      '@angular-eslint/no-output-on-prefix': 'off',
    },
  },
  {
    files: ['src/app/**/*.ts'],
    ignores: ['**/*.test.ts'],
    rules: { 'import-x/no-restricted-paths': ['error', { zones: [...fences, ...doors] }] },
  },
  {
    files: ['src/app/**/*.html'],
    ignores: ['**/*.test.ts/**'],
    extends: [...angular.configs.templateRecommended, ...angular.configs.templateAccessibility],
  },
);
