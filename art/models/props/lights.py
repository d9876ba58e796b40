"""Textures of light for models: a round glow, the shine of two eyes, and a flame."""
from qm import *
from record import target


def picture(name, width, height, light):
    """Writes a texture. `light(x, y)` returns the brightness, with x and y from -1 to 1."""
    y, x = np.mgrid[0:height, 0:width]
    x, y = (x + 0.5) / width * 2 - 1, (y + 0.5) / height * 2 - 1
    save_img(target(name), np.repeat(np.clip(light(x, y), 0, 1)[..., None], 3, 2))


def glow(x, y):
    r = np.hypot(x, y)
    return (np.clip(1 - r, 0, 1) ** 2 * 0.55 + 0.45 * np.exp(-((r / 0.16) ** 2))) * sstep(1, 0.8, r)


def glare(x, y):
    """Two bright points with a streak through both, which fades out toward the edges."""
    total = 0
    for eye in (-0.235, 0.235):
        dx, dy = (x - eye) * 2, y
        r = np.hypot(dx, dy)
        total = (
            total + 0.75 * np.exp(-((r / 0.20) ** 2)) + 0.30 * np.clip(1 - r / 0.9, 0, 1) ** 2 + 0.30 * np.exp(-((dy / 0.05) ** 2) - (dx / 0.75) ** 2)
        )
    return total * sstep(1, 0.7, np.abs(x)) * sstep(1, 0.7, np.abs(y))


picture('glow.png', 64, 64, glow)
picture('glare.png', 128, 64, glare)


def flame(x, y):
    """The brightness of a flame in the middle of the texture. Its colour follows from that."""
    v = (y + 0.62) / 1.45
    wide = 0.34 * np.sin(pi * np.clip(v, 0, 1) ** 0.62) * (1 - 0.35 * v) + 1e-3
    return np.clip(1 - np.abs(x + 0.04 * np.sin(y * 5)) / wide, 0, 1) ** 0.7 * (v > 0) * (v < 1)


y, x = np.mgrid[0:96, 0:64]
heat = flame((x + 0.5) / 32 - 1, (y + 0.5) / 48 - 1)
heat = np.clip(blur2(heat, 1.2), 0, 1)[..., None]
save_img(
    target('flame.png'),
    np.clip(heat * np.array([1.25, 0.95, 0.55]) * np.concatenate([heat**0.3, heat**0.9, heat**2.2], 2), 0, 1),
)
