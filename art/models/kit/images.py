"""Tools for pictures as numpy arrays: draws uv charts, extends edges, blurs, saves."""
import bpy
from vec import *


def raster(F, U, data, res):
    """Draws faces into a texture. `data` has for each corner of each face a list of d values. Returns (res, res, d) and the index of the face
    for each texel, or -1. Row 0 is v = 0.
    """
    d = len(data[0][0])
    out = np.zeros((res, res, d), np.float32)
    fid = np.full((res, res), -1, np.int32)
    for i, f in enumerate(F):
        u = np.array(U[i]) * res - 0.5
        D = np.asarray(data[i], float)
        for j in range(1, len(f) - 1):
            a, b, c = u[0], u[j], u[j + 1]
            lo = np.maximum(np.floor(np.minimum(np.minimum(a, b), c)) - 1, 0).astype(int)
            hi = np.minimum(np.ceil(np.maximum(np.maximum(a, b), c)) + 2, res).astype(int)
            ar = (b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0])
            if abs(ar) < 1e-9 or (hi <= lo).any():
                continue
            y, x = np.mgrid[lo[1] : hi[1], lo[0] : hi[0]]
            w1 = ((x - a[0]) * (c[1] - a[1]) - (y - a[1]) * (c[0] - a[0])) / ar
            w2 = ((b[0] - a[0]) * (y - a[1]) - (b[1] - a[1]) * (x - a[0])) / ar
            w0 = 1 - w1 - w2
            e = 1e-4
            m = (w0 >= -e) & (w1 >= -e) & (w2 >= -e)
            # also fills free texels at a distance of one texel
            g = (
                (w0 > -0.6 / max(1, abs(ar) ** 0.5))
                & (w1 > -0.6 / max(1, abs(ar) ** 0.5))
                & (w2 > -0.6 / max(1, abs(ar) ** 0.5))
                & (fid[lo[1] : hi[1], lo[0] : hi[0]] < 0)
            )
            m = m | g
            if m.any():
                val = w0[m][:, None] * D[0] + w1[m][:, None] * D[j] + w2[m][:, None] * D[j + 1]
                out[lo[1] : hi[1], lo[0] : hi[0]][m] = val
                fid[lo[1] : hi[1], lo[0] : hi[0]][m] = i
    return out, fid


def dilate(img, mask, n=8):
    """Extends the colours at the edge of the mask by n texels."""
    h, w = mask.shape
    flat, known = img.reshape(h * w, -1).copy(), mask.copy()
    ways = [(dy, dx) for dy in (-1, 0, 1) for dx in (-1, 0, 1) if dy or dx]
    for _ in range(n):
        edge = np.any([np.roll(known, way, (0, 1)) for way in ways], 0) & ~known
        i = np.flatnonzero(edge)
        total, count = np.zeros((len(i), flat.shape[1])), np.zeros((len(i), 1))
        for dy, dx in ways:
            j = (i // w - dy) % h * w + (i % w - dx) % w
            there = known.ravel()[j][:, None]
            total += flat[j] * there
            count += there
        flat[i] = total / count
        known |= edge
    return flat.reshape(img.shape)


def save_img(path, rgb, fmt='PNG', q=88):
    """Saves `rgb` (h, w, 3 or 4) in sRGB from 0 to 1. Row 0 is the bottom."""
    h, w = rgb.shape[:2]
    im = bpy.data.images.new('x', w, h, alpha=rgb.shape[2] == 4)
    px = np.ones((h, w, 4), np.float32)
    px[..., : rgb.shape[2]] = np.clip(rgb, 0, 1)
    im.pixels.foreach_set(px.ravel())
    sc = bpy.context.scene
    im.filepath_raw = path
    im.file_format = fmt
    if fmt == 'JPEG':
        sc.render.image_settings.quality = q
    im.save()
    bpy.data.images.remove(im)


def blur2(a, s):
    """Gaussian blur for tiles: it continues at the opposite edge."""
    fy = np.fft.fftfreq(a.shape[0])[:, None]
    fx = np.fft.rfftfreq(a.shape[1])[None]
    g = np.exp(-2 * (pi * s) ** 2 * (fx * fx + fy * fy))
    if a.ndim == 3:
        return np.stack([blur2(a[..., i], s) for i in range(a.shape[2])], -1)
    return np.fft.irfft2(np.fft.rfft2(a) * g, s=a.shape)
