import { crc32, deflateSync } from 'node:zlib';

function chunk(type, data) {
  const body = Buffer.concat([Buffer.from(type), data]);
  const frame = Buffer.alloc(body.length + 8);
  frame.writeUInt32BE(data.length, 0);
  body.copy(frame, 4);
  frame.writeUInt32BE(crc32(body), body.length + 4);
  return frame;
}

export function encodePng({ width, height, pixels }) {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 6], 8); // 8 bits a channel, with alpha
  const rows = Buffer.alloc((width * 4 + 1) * height); // each row starts with its filter: none
  for (let y = 0; y < height; y++)
    rows.set(pixels.subarray(y * width * 4, (y + 1) * width * 4), y * (width * 4 + 1) + 1);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

const word = (value) => [value & 255, value >> 8];

/** An endless animation of pictures of one size with at most 127 colours. */
export function encodeGif(frames, hundredths) {
  const { width, height } = frames[0];
  const colours = new Map([['clear', 0]]);
  const images = frames.map(({ pixels }) => {
    const indices = [];
    for (let at = 0; at < pixels.length; at += 4) {
      const colour = pixels[at + 3] < 128 ? 'clear' : pixels.subarray(at, at + 3).join();
      if (!colours.has(colour)) colours.set(colour, colours.size);
      indices.push(colours.get(colour));
    }
    return indices;
  });
  if (colours.size > 127) throw new Error(`An animation may have 127 colours, not ${colours.size}`);
  const table = new Uint8Array(128 * 3);
  for (const [colour, index] of colours) if (index) table.set(colour.split(',').map(Number), index * 3);

  const out = [...Buffer.from('GIF89a'), ...word(width), ...word(height), 0xf6, 0, 0, ...table];
  out.push(0x21, 0xff, 11, ...Buffer.from('NETSCAPE2.0'), 3, 1, 0, 0, 0);
  for (const indices of images) {
    out.push(0x21, 0xf9, 4, 0x09, ...word(hundredths), 0, 0); // clear before the next one, colour 0 is clear
    out.push(0x2c, 0, 0, 0, 0, ...word(width), ...word(height), 0, 7);
    // codes stay 8 bits wide, and so whole bytes, while the table of codes is emptied (128) often enough
    const codes = [];
    for (let at = 0; at < indices.length; at += 125) codes.push(128, ...indices.slice(at, at + 125));
    codes.push(129);
    for (let at = 0; at < codes.length; at += 255) {
      const block = codes.slice(at, at + 255);
      out.push(block.length, ...block);
    }
    out.push(0);
  }
  return Buffer.from([...out, 0x3b]);
}
