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

/**
 * Features have two layers, each with an order of its own: imports run from the right to the left.
 * Data lies in a feature's folder, `store/` and `constants/`; screens and the pieces that others
 * place lie in folders of their own, and may use any data.
 */
const DATA =
  'user goods cart wallet widgets orders complaints product home refer about onboarding sign-in search address account support billing-details catalogue delivery-proof checkout close-account offers';
const SCREENS =
  'user goods complaints checkout refer cart product address account widgets orders home catalogue search support wallet close-account offers billing-details delivery-proof about onboarding sign-in';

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

const dataOf = (feature) => [
  `${FEATURES}/${feature}/!(*.routes).ts`,
  `${FEATURES}/${feature}/{store,constants}/**`,
];
const screensOf = (feature) => [`${FEATURES}/${feature}/!(store|constants)/**`];
const inOrder = (name, layer, filesOf) =>
  layer
    .split(' ')
    .map((feature, place, all) => ({
      target: filesOf(feature),
      from: all.slice(place + 1).flatMap(filesOf),
      message: `Only from features before its own: see ${name} in eslint.config.js.`,
    }))
    // There is nothing after the last one.
    .slice(0, -1);
const orders = [
  ...inOrder('DATA', DATA, dataOf),
  ...inOrder('SCREENS', SCREENS, screensOf),
  ...DATA.split(' ').map((feature) => ({
    target: dataOf(feature),
    from: screensOf(`!(${feature})`),
    message: 'Data knows no screens.',
  })),
];
for (const feature of readdirSync(FEATURES))
  for (const [name, layer] of Object.entries({ DATA, SCREENS }))
    if (!layer.split(' ').includes(feature))
      throw new Error(`Give ${feature} its place in ${name}`);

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
    rules: {
      'import-x/no-restricted-paths': ['error', { zones: [...fences, ...doors, ...orders] }],
    },
  },
  {
    files: ['src/app/**/*.html'],
    ignores: ['**/*.test.ts/**'],
    extends: [...angular.configs.templateRecommended, ...angular.configs.templateAccessibility],
  },
);
