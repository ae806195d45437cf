/** The app's own server hands these on to the backend that `npm start` started. */
const paths = [
  '/app',
  '/cdn',
  '/storage',
  '/maps',
  '/collector',
  '/control',
  '/s/',
  '/privacy-policy',
  '/cookie-policy',
  '/gateway',
];
const target = process.env.BACKEND ?? 'http://127.0.0.1:4310';

export default Object.fromEntries(paths.map((path) => [path, { target }]));
