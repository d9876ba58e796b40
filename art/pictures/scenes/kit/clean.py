"""Removes noise from a render's light. Colours stay unchanged, so that eyes, seams and wallpaper remain sharp."""
import numpy as np

from .brush import blur, normalised

BRIGHTEST = 9
SKIN, METAL = .04, .5  # how much a surface reflects; with too much, painted eyes become pale
ACROSS = (1, 2 / 3, 1 / 6)  # a neighbour's weight, by its distance in pixels


def cleaned(passes, rounds=4):
    """Returns the picture in linear colours. Its light is smoothed within each surface, but never across an edge."""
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
    """The weighted mean of 5 × 5 pixels that are `step` apart. A larger change of light than `contrast` counts as the edge of a shadow."""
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
