import { Sheet } from './brush.ts';
import { person } from './people.ts';
(globalThis as any).go = async () => {
  const sheet = new Sheet(800, 1200, 'a');
  sheet.fill([0, '#1a1440'], [0.5, '#6a3a7a'], [1, '#120a24']);
  person(sheet, { woman: true, skin: '#f2c9b0', hair: '#3a2450', hairStyle: 'long', fringe: 'side', outfit: 'cloak', cloth: '#3a3a7a', cloth2: '#7a3a5a', iris: '#7a5ae0' }, 'a');
  sheet.finish();
  return sheet.encode('image/png', 1);
};
