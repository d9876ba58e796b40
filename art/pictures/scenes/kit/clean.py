"""Removes noise from a render's light. Colours stay unchanged, so that eyes, seams and wallpaper remain sharp."""
import numpy as np

from .brush import blur, normalised

BRIGHTEST = 9
SKIN, METAL = .04, .5  # how much of the light a surface mirrors; too much, and painted eyes go pale
ACROSS = (1, 2 / 3, 1 / 6)  # weight of a neighbour by how many steps it is away


def cleaned(passes, rounds=4):
    """The picture's linear colours. Light is smoothed along each surface of the same thing, never over an edge."""
    gloss = np.where(passes['figure'][..., :1] > .5, SKIN, METAL)
    albedo = passes['colour'][..., :3] + passes['shine'][..., :3] * gloss + .02
    glow = passes['glow'][..., :3] + passes['sky'][..., :3]
    light = np.clip((passes['light'][..., :3] - glow) / albedo, 0, BRIGHTEST)
    soft = np.log1p(light * 4)
    surface = normalised(passes['normal'][..., :3]), np.minimum(passes['depth'][..., 0], 300), passes['figure'][..., 0]
    for turn in range(rounds):
        soft = _smoothed(soft, surface, 2 ** turn, .55 / (1 + turn))
    return np.expm1(soft) / 4 * albedo + glow


def _smoothed(soft, surface, step, contrast):
    """A mean over 5 × 5 points, step apart; contrast is the change of light that counts as a shadow's edge."""
    normals, depth, thing = surface
    brightness = soft.mean(2)
    if step == 1:
        brightness = blur(brightness, 1)
    total, weights = soft.copy(), np.ones(depth.shape, np.float32)
    for dy in range(-2, 3):
        for dx in range(-2, 3):
            if dx == dy == 0:
                continue

            def there(values):
                return np.roll(values, (dy * step, dx * step), (0, 1))
            weight = ACROSS[abs(dx)] * ACROSS[abs(dy)] * np.maximum(0, (there(normals) * normals).sum(2)) ** 24
            weight = weight * np.exp(-np.abs(there(depth) - depth) / (depth * .012 * step + 1e-3)) * (there(thing) == thing)
            weight = (weight * np.exp(-np.abs(there(brightness) - brightness) / contrast)).astype(np.float32)
            total += there(soft) * weight[..., None]
            weights += weight
    return total / weights[..., None]
