"""Draws spectrograms: time goes to the right, and frequencies from 60 Hz to 16 kHz upwards. Each sound has its own frame."""
import numpy as np
from PIL import Image, ImageDraw

from catalogue.whole import EVERYTHING
from kit.signal import RATE
from measure import FRAME, decode, power_frames

WIDTH, HEIGHT, COLUMNS = 300, 170, 6
# The colours, from silence over violet and orange to white.
COLOURS = np.array([(8, 6, 20), (58, 20, 92), (170, 45, 90), (245, 140, 50), (255, 245, 210)])


def frame_of(x):
    power = 10 * np.log10(power_frames(x).T + 1e-9)
    rows = np.geomspace(16000, 60, HEIGHT - 30) * FRAME / RATE
    columns = np.linspace(0, power.shape[1] - 1, WIDTH - 6)
    level = power[np.round(rows).astype(int)][:, np.round(columns).astype(int)]
    level = np.clip((level - level.max() + 70) / 70, 0, 1) * (len(COLOURS) - 1)
    return np.stack([np.interp(level, range(len(COLOURS)), COLOURS[:, c]) for c in range(3)], -1).astype(np.uint8)


def picture(public, names):
    sheet = Image.new('RGB', (WIDTH * COLUMNS, HEIGHT * -(-len(names) // COLUMNS)), (24, 22, 30))
    draw = ImageDraw.Draw(sheet)
    for i, name in enumerate(names):
        x = decode(public / EVERYTHING[name].folder / f'{name}.mp3')
        left, top = i % COLUMNS * WIDTH, i // COLUMNS * HEIGHT
        sheet.paste(Image.fromarray(frame_of(x)), (left + 3, top + 22))
        draw.text((left + 5, top + 6), f'{name}  {len(x) / RATE:.2f} s', (230, 225, 210))
    sheet.save('sounds.png')
    print('sounds.png')
