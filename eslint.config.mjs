import angular from 'angular-eslint';
import tseslint from 'typescript-eslint';
import { layers } from './scripts/lint/layers.mjs';
import { routeTitle } from './scripts/lint/route-title.mjs';

export default tseslint.config(
  {
    ignores: [
      'dist/',
      '.angular/',
      'coverage/',
      'playwright-report/',
      'test-results/',
      'public/',
      'android/',
      'ios/',
    ],
  },
  {
    files: ['**/*.ts'],
    extends: [...tseslint.configs.recommended, ...tseslint.configs.stylistic],
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      '@typescript-eslint/no-empty-function': 'off',
      'no-console': ['error', { allow: ['error', 'warn'] }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [...angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    plugins: { app: { rules: { layers, 'route-title': routeTitle } } },
    rules: {
      'app/layers': 'error',
      'app/route-title': 'error',
      'no-restricted-imports': [
        'error',
        {
          name: '@ionic/angular',
          importNames: ['ModalController', 'provideIonicAngular'],
          message: 'It would be loaded before the login page. See src/app/shared/modal/modal-controller.ts.',
        },
        {
          name: '@angular/common',
          importNames: [
            'CurrencyPipe',
            'DatePipe',
            'DecimalPipe',
            'formatCurrency',
            'formatDate',
            'formatNumber',
          ],
          message: 'It would be loaded before the login page. See core/utils/dates and shared/money.',
        },
      ],
      '@angular-eslint/component-class-suffix': 'off',
    },
  },
  {
    files: ['src/**/*.ts'],
    ignores: ['**/*.spec.ts', 'src/test-setup.ts'],
    languageOptions: { parserOptions: { project: ['tsconfig.app.json'] } },
    // A forgotten `await` would ask the bank for the money before the device has noted it.
    rules: { '@typescript-eslint/no-floating-promises': 'error' },
  },
  {
    files: ['src/app/**/*.ts'],
    ignores: ['**/*.spec.ts', '**/session-keys.ts', '**/claim-tab.ts'],
    rules: {
      'no-restricted-properties': [
        'error',
        {
          object: 'sessionStorage',
          property: 'setItem',
          message: 'It would outlive the customer. See keepInSession in core/session/session-keys.ts.',
        },
      ],
    },
  },
  {
    files: ['src/**/*.html'],
    extends: [...angular.configs.templateRecommended, ...angular.configs.templateAccessibility],
  },
  { files: ['sandbox/**/*.ts', 'scripts/**/*.ts', 'e2e/**/*.ts'], rules: { 'no-console': 'off' } },
);
