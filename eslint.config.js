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
    rules: { 'import-x/no-restricted-paths': ['error', { zones: fences }] },
  },
  {
    files: ['src/app/**/*.html'],
    ignores: ['**/*.test.ts/**'],
    extends: [...angular.configs.templateRecommended, ...angular.configs.templateAccessibility],
  },
);
