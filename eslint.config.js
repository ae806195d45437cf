import angular from 'angular-eslint';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import importX from 'eslint-plugin-import-x';
import tseslint from 'typescript-eslint';

/** Rooms may only look down the stairs: features → shared → core. */
const closed = (...groups) => ['error', { patterns: groups.map((group) => ({ group: [group] })) }];

export default tseslint.config(
  { ignores: ['dist/', '.angular/', 'node_modules/', 'test-results/', 'src/assets/'] },
  {
    files: ['**/*.ts'],
    extends: [...tseslint.configs.recommended, ...angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    plugins: { 'import-x': importX },
    settings: { 'import-x/resolver-next': [createTypeScriptImportResolver()] },
    rules: {
      'import-x/no-cycle': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      '@angular-eslint/component-selector': 'off',
      '@angular-eslint/directive-selector': 'off',
      '@angular-eslint/no-output-on-prefix': 'off',
    },
  },
  {
    files: ['src/app/core/**/*.ts'],
    ignores: ['src/app/core/boot/**', '**/*.test.ts'],
    rules: { 'no-restricted-imports': closed('**/features/**', '**/shared/**') },
  },
  {
    files: ['src/app/shared/**/*.ts'],
    ignores: ['src/app/shared/frame/**', '**/*.test.ts'],
    rules: { 'no-restricted-imports': closed('**/features/**') },
  },
  {
    files: ['src/app/features/**/*.html', 'src/app/shared/**/*.html', 'src/app/*.html'],
    extends: [...angular.configs.templateRecommended, ...angular.configs.templateAccessibility],
  },
);
