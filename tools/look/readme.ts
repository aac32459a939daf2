import sharp from 'sharp';

// The picture at the top of the README, from looks at some screens:
//   npm run look -- map-farm --size phone + 13 --size phone + 106 --wait 5 --size phone
//   npx tsx tools/look/readme.ts .cache/look/{map-farm-1,13-2,106-3}-phone.png

const FILE = 'tools/look/readme.webp';
const PHONE = { width: 300, height: 650, radius: 28, gap: 30 };

const { width, height, radius, gap } = PHONE;
const screens = process.argv.slice(2);

const frame = (style = '') =>
  Buffer.from(
    `<svg width="${width}" height="${height}"><rect x="1" y="1" width="${width - 2}" height="${height - 2}" rx="${radius}" ${style}/></svg>`,
  );
const phones = screens.map(async (screen, i) => ({
  input: await sharp(screen)
    .resize(width, height)
    .composite([
      { input: frame(), blend: 'dest-in' },
      { input: frame('fill="none" stroke="#8a7f70" stroke-width="2"') },
    ])
    .png()
    .toBuffer(),
  left: i * (width + gap),
  top: 0,
}));
const whole = {
  width: screens.length * (width + gap) - gap,
  height,
  channels: 4,
  background: '#0000',
} as const;
await sharp({ create: whole })
  .composite(await Promise.all(phones))
  .webp({ quality: 82 })
  .toFile(FILE);
