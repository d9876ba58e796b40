"""Paints tiling textures: from a height map to shadows, highlights and worn edges, and then to colours."""
from qm import *

FOLDER = ('scene', 'Conventional')  # next to the scenes and props that share them


def tn(n, fr, seed, oct=4, ar=1):
    """Tileable fractal noise of n × n texels, with `fr` cells across the tile."""
    r = np.zeros((n, n))
    a = 1
    t = 0
    y, x = np.mgrid[0:n, 0:n] / n
    for o in range(oct):
        f = int(fr * 2**o)
        g = np.random.RandomState(seed + o).rand(max(1, int(f * ar)), f)
        h, w = g.shape
        X = x * w
        Y = y * h
        i = np.floor(Y).astype(int)
        j = np.floor(X).astype(int)
        u = X - j
        v = Y - i
        u = u * u * (3 - 2 * u)
        v = v * v * (3 - 2 * v)
        q = lambda a_, b_: g[a_ % h, b_ % w]
        r += a * ((q(i, j) * (1 - u) + q(i, j + 1) * u) * (1 - v) + (q(i + 1, j) * (1 - u) + q(i + 1, j + 1) * u) * v)
        t += a
        a *= 0.5
    return r / t


def shade(H, col, sh, hi, cav=2.2, top=5, edge=1.6, sc=(2, 7)):
    """Shades a texture by its height map H in texels. `col` (n, n, 3) is the colour of each texel."""
    c1 = H - blur2(H, sc[0])
    c2 = H - blur2(H, sc[1])
    gy = np.roll(H, -1, 0) - np.roll(H, 1, 0)
    gx = np.roll(H, 1, 1) - np.roll(H, -1, 1)
    d = np.clip(-(c1 * 0.6 + c2) * cav * 0.1, 0, 1)
    l = np.clip((gy * 0.7 + gx * 0.35) * -top * 0.03 + np.clip(c1, 0, 9) * edge * 0.12, -1, 1)
    r = col * (1 - d[..., None]) + sh * d[..., None]
    r = r * (1 - np.clip(-l, 0, 0.6)[..., None]) + sh * np.clip(-l, 0, 0.6)[..., None]
    k = np.clip(l, 0, 0.55)[..., None]
    return r * (1 - k) + hi * k


def blocks(n, rows, seed, joint=5, rag=3.5, wmin=0.7, wmax=1.5, stagger=True):
    """A wall of hewn stones: the index of each texel's stone, and its distance from the rough joint in texels."""
    rng = np.random.RandomState(seed)
    y, x = np.mgrid[0:n, 0:n].astype(float)
    x = x + (tn(n, 8, seed + 50, 4) - 0.5) * rag * 2
    y = y + (tn(n, 8, seed + 60, 4) - 0.5) * rag * 2
    hs = np.array(rows, float)
    hs = np.concatenate([[0], np.cumsum(hs / hs.sum() * n)])
    yy = y % n
    xx = x % n
    ri = np.clip(np.searchsorted(hs, yy, 'right') - 1, 0, len(rows) - 1)
    D = np.zeros((n, n))
    I = np.zeros((n, n), int)
    k = 0
    for r in range(len(rows)):
        h = hs[r + 1] - hs[r]
        cnt = max(2, round(n / (h * 1.75)))
        w = rng.uniform(wmin, wmax, cnt)
        w = np.concatenate([[0], np.cumsum(w / w.sum() * n)])
        off = rng.rand() * n if stagger else 0
        m = ri == r
        xs = (xx[m] + off) % n
        ci = np.clip(np.searchsorted(w, xs, 'right') - 1, 0, cnt - 1)
        dx = np.minimum(xs - w[ci], w[ci + 1] - xs)
        dy = np.minimum(yy[m] - hs[r], hs[r + 1] - yy[m])
        rd = 9
        q = np.hypot(np.clip(rd - dx, 0, 9e9), np.clip(rd - dy, 0, 9e9))
        D[m] = np.where((dx < rd) & (dy < rd), rd - q, np.minimum(dx, dy))
        I[m] = k + ci
        k += cnt
    return I, D - joint / 2, k


def cracks(n, seed, thr=0.035, fr=5):
    a = tn(n, fr, seed, 5)
    b = tn(n, 3, seed + 9, 2)
    return np.clip(1 - np.abs(a - 0.5) / thr, 0, 1) * sstep(0.56, 0.66, b)


def out(name, img, q=86):
    p = public(*FOLDER, name)
    save_img(p, img, 'JPEG', q)
    print(name, os.path.getsize(p) // 1024, 'KB')


def wall(n=512):
    I, D, k = blocks(n, [1, 0.8, 1.15, 0.9, 1.05], 3)
    rng = np.random.RandomState(7)
    v = rng.rand(k)
    hu = rng.rand(k)
    H = sstep(-1, 7, D) * 9 + (rng.rand(k) * 2.5)[I] + tn(n, 10, 21, 5) * 5 - cracks(n, 5) * 4
    H += (rng.rand(k) - 0.5)[I] * np.mgrid[0:n, 0:n][1] / n * 0
    a = hexc('#6f7188')
    b = hexc('#8b8494')
    c = hexc('#5b6580')
    col = a * (1 - v[I][..., None]) + b * v[I][..., None]
    col = col * (1 - 0.45 * hu[I][..., None]) + c * 0.45 * hu[I][..., None]
    col = col * (0.86 + 0.28 * tn(n, 6, 31, 5))[..., None]
    m = sstep(3, -1, D)[..., None]
    col = col * (1 - m) + hexc('#4e4a6c') * m
    out('t_wall.jpg', shade(H, col, hexc('#403c60'), hexc('#c3c2d2')))


def floor(n=512, cracked=cracks):
    """A worn chequered floor, with 2 × 2 slabs per tile."""
    y, x = np.mgrid[0:n, 0:n].astype(float)
    w = (tn(n, 6, 4, 4) - 0.5) * 5
    xx = (x + w) % (n / 2)
    yy = (y + np.roll(w, 99, 0)) % (n / 2)
    dx = np.minimum(xx, n / 2 - xx)
    dy = np.minimum(yy, n / 2 - yy)
    D = np.minimum(dx, dy) - 1.6
    ck = (np.floor(((x + w) % n) / (n / 2)) + np.floor(((y + np.roll(w, 99, 0)) % n) / (n / 2))) % 2
    cr = cracked(n, 15, 0.02, 4)
    H = sstep(-1, 6, D) * 7 + tn(n, 7, 8, 5) * 6 - cr * 7
    ve = np.clip(1 - np.abs(tn(n, 4, 77, 5) - 0.5) / 0.03, 0, 1) * 0.35
    a = hexc('#77718a')
    b = hexc('#3d3854')
    col = np.where(ck[..., None] > 0, a, b) * (0.82 + 0.36 * tn(n, 5, 12, 5))[..., None]
    col = col * (1 - ve[..., None] * 0.5) + hexc('#a9a2b8') * ve[..., None] * 0.5
    m = np.maximum(sstep(2, -1, D), cr * 0.8)[..., None]
    col = col * (1 - m) + hexc('#1f1b33') * m
    out('t_floor.jpg', shade(H, col, hexc('#221d38'), hexc('#b7b2cc'), top=4))


def wood(n=512, name='t_wood.jpg', planks=4, cols=('#6b4232', '#7d5138', '#553226'), sh='#24131c', hi='#c58e5c'):
    rng = np.random.RandomState(5)
    y, x = np.mgrid[0:n, 0:n].astype(float)
    pw = n / planks
    pi_ = (x // pw).astype(int) % planks
    xx = x % pw
    D = np.minimum(xx, pw - xx)
    g = np.zeros((n, n))
    for p in range(planks):
        o = tn(n, 3, p * 7 + 1, 3)
        u = tn(n, 40, p * 11 + 3, 3, ar=0.05)  # streaks along y
        kx, ky = (p + 0.3 + 0.4 * rng.rand()) * pw, rng.rand() * n
        dy = (y - ky + n / 2) % n - n / 2
        kn = np.exp(-(((x - kx) / 9) ** 2) - (dy / 16) ** 2)
        rings = np.sin((x / pw * 26 + o * 14 + kn * 16))
        q = 0.55 * u + 0.45 * (rings * 0.5 + 0.5) - kn * 0.5
        g = np.where(pi_ == p, q, g)
    H = g * 4 + sstep(0, 5, D) * 8
    v = rng.rand(planks)[pi_]
    c = [hexc(k) for k in cols]
    col = c[0] * (1 - v[..., None]) + c[1] * v[..., None]
    col = col * (1 - 0.55 * g[..., None]) + c[2] * 0.55 * g[..., None]
    col *= (0.88 + 0.24 * tn(n, 4, 66, 4))[..., None]
    m = sstep(2.5, 0, D)[..., None]
    col = col * (1 - m) + hexc(sh) * m
    out(name, shade(H, col, hexc(sh), hexc(hi), top=3, edge=1.2))


def leafd(x, y, cx, cy, ang, L, W):
    """The distance from the edge of a leaf: negative inside."""
    c, s = math.cos(ang), math.sin(ang)
    u = (x - cx) * c + (y - cy) * s
    v = -(x - cx) * s + (y - cy) * c
    v = v - 0.25 * u * u / L
    t = np.clip(u / L, 0, 1)
    w = W * np.sin(pi * t**0.75)
    return np.where((u > 0) & (u < L), np.abs(v) - w, 1)


def motif(x, y):
    """A damask figure in a cell with x, y from -0.5 to 0.5, mirrored in x."""
    x = np.abs(x)
    d = np.full(x.shape, 1.0)
    for a in (
        (0.0, 0.10, 1.40, 0.30, 0.055),
        (0.0, 0.04, 0.75, 0.32, 0.05),
        (0.02, -0.06, 0.15, 0.30, 0.05),
        (0.02, -0.12, -0.45, 0.28, 0.045),
        (0.0, -0.16, -1.1, 0.26, 0.04),
        (0.0, 0.16, 1.57, 0.26, 0.05),
        (0.17, 0.24, 0.2, 0.16, 0.03),
        (0.2, -0.28, -0.3, 0.15, 0.03),
    ):
        d = np.minimum(d, leafd(x, y, *a))
    d = np.minimum(d, np.hypot(x, y - 0.02) - 0.045)
    d = np.minimum(d, np.abs(np.hypot(x * 1.15, y + 0.02) - 0.43) - 0.010)
    return d


def paper(n=512):
    y, x = np.mgrid[0:n, 0:n] / n
    r = 2
    X = x * r * 1.0
    Y = y * r
    fx = (X % 1) - 0.5
    fy = ((Y + 0.5 * (np.floor(X) % 2)) % 1) - 0.5
    d = motif(fx, fy)
    wv = tn(n, 9, 3, 4)
    m = sstep(0.012, -0.006, d + (wv - 0.5) * 0.02)
    st = (np.abs(fx) > 0.47) * 1.0
    a = hexc('#4a3a5e')
    b = hexc('#7d6a86')
    col = a * (1 - m[..., None]) + b * m[..., None]
    col = col * (1 - 0.6 * st[..., None]) + hexc('#b08f5c') * 0.6 * st[..., None]
    dirt = tn(n, 3, 44, 5)
    col = col * (0.74 + 0.5 * dirt)[..., None]
    dr = sstep(0.60, 0.74, tn(n, 14, 8, 3, ar=0.12)) * 0.45
    col = col * (1 - dr[..., None]) + hexc('#2c2140') * dr[..., None]
    H = m * 2.2 + tn(n, 20, 9, 4) * 2
    out('t_paper.jpg', shade(H, col, hexc('#241a3a'), hexc('#c2b0c4'), top=3, edge=0.8))


def carpet_image(n=512, figure=motif):
    """A carpet: u from 0 to 1 across it, v along it, with two figures per tile."""
    y, x = np.mgrid[0:n, 0:n] / n
    X = x - 0.5
    fy = ((y * 2) % 1) - 0.5
    e = np.abs(X)
    d = figure(X / 0.62, fy * 0.98)
    m = sstep(0.014, -0.004, d) * (e < 0.34)
    a = hexc('#8e1c30')
    col = np.tile(a, (n, n, 1))
    col = col * (1 - m[..., None] * 0.85) + hexc('#c98a3e') * m[..., None] * 0.85
    b = sstep(0.352, 0.358, e)
    col = col * (1 - b[..., None]) + hexc('#3a1030') * b[..., None]
    zz = np.abs(((y * 16) % 1) - 0.5) * 0.05
    g = (
        (np.abs(e - 0.365) < 0.006)
        | (np.abs(e - 0.470) < 0.007)
        | (np.abs(e - 0.400 - zz) < 0.007)
        | (np.hypot((((y * 16) % 1) - 0.5) * 0.0625, e - 0.44) < 0.011)
    )
    col = np.where(g[..., None], hexc('#d8a24c'), col)
    fr = sstep(0.486, 0.492, e)
    col = col * (1 - fr[..., None]) + hexc('#c9a46a') * (0.7 + 0.5 * (np.sin(y * 2 * pi * 64) > 0))[..., None] * fr[..., None]
    wv = (np.sin(x * 2 * pi * 128) * 0.5 + np.sin(y * 2 * pi * 128) * 0.5) * 0.05
    wear = tn(n, 4, 5, 5)
    col = col * (0.78 + 0.42 * wear + wv)[..., None]
    H = m * 1.5 + g * 1.5 + tn(n, 30, 3, 3) * 2.5
    return shade(H, col, hexc('#2a0a20'), hexc('#f0a070'), top=2, edge=0.7)


def carpet(n=512):
    out('t_carpet.jpg', carpet_image(n), 84)


def plain(n=256):
    v = 0.80 + 0.26 * tn(n, 6, 2, 5) + 0.06 * (tn(n, 40, 8, 2, ar=0.3) - 0.5)
    H = tn(n, 8, 19, 5) * 5
    out('t_plain.jpg', np.clip(shade(H, np.repeat(v[..., None], 3, 2), hexc('#8a7f9a'), hexc('#ffffff'), top=3), 0, 1), 85)


def roof(n=512):  # wooden shingles
    rng = np.random.RandomState(2)
    rows = 8
    y, x = np.mgrid[0:n, 0:n].astype(float)
    rh = n / rows
    H = np.zeros((n, n))
    V_ = np.zeros((n, n))
    E_ = np.full((n, n), 9.0)
    for r in range(rows):
        cnt = 7
        w = rng.uniform(0.75, 1.25, cnt)
        w = np.concatenate([[0], np.cumsum(w / w.sum() * n)])
        off = rng.rand() * n
        drop = rng.uniform(-0.16, 0.16, cnt) * rh
        v = rng.rand(cnt)
        xs = (x + off + (tn(n, 10, r, 3) - 0.5) * 5) % n
        ci = np.clip(np.searchsorted(w, xs, 'right') - 1, 0, cnt - 1)
        u = (xs - w[ci]) / (w[ci + 1] - w[ci])
        yl = ((r + 1) * rh - y + n / 2) % n - n / 2
        yl = (n - 1 - y - r * rh + n / 2) % n - n / 2
        t = (yl + drop[ci] + 8 * (np.abs(u - 0.5) * 2) ** 4) / rh  # 0 at the top, 1 at the lower edge
        m = (t > -0.45) & (t < 1.0)
        h = np.where(m, t * 9 + rng.rand(cnt)[ci] * 2 + 3, -1) + np.where(m, sstep(0, 0.07, np.minimum(u, 1 - u)) * 3 - 3, 0)
        up = h > H
        H = np.where(up, h, H)
        V_ = np.where(up, v[ci], V_)
        E_ = np.where(up, np.minimum(u, 1 - u) * 40, E_)
    g = tn(n, 36, 5, 3, ar=0.08)
    col = hexc('#4d4a63') * (1 - V_[..., None]) + hexc('#6a5560') * V_[..., None]
    col = col * (0.78 + 0.4 * g)[..., None]
    mo = sstep(0.56, 0.70, tn(n, 5, 9, 5))[..., None]
    col = col * (1 - 0.55 * mo) + hexc('#4e6b58') * 0.55 * mo
    out('t_roof.jpg', shade(H + g * 3, col, hexc('#181426'), hexc('#b3a3b8'), top=4))


def ground(n=512):
    a = tn(n, 5, 3, 5)
    b = tn(n, 16, 4, 4)
    H = b * 9 + a * 6
    col = hexc('#3c3a44') * (1 - a[..., None]) + hexc('#54484a') * a[..., None]
    rng = np.random.RandomState(8)
    y, x = np.mgrid[0:n, 0:n].astype(float)
    for i in range(230):  # only a few fallen leaves and grass blades, to keep the contrast low
        cx, cy, an = rng.rand() * n, rng.rand() * n, rng.rand() * 6.3
        dx = (x - cx + n / 2) % n - n / 2
        dy = (y - cy + n / 2) % n - n / 2
        if i < 60:
            L, W, c = rng.uniform(9, 15), rng.uniform(3, 5), ['#7a523c', '#84603f', '#63474a', '#6d4040'][rng.randint(4)]
        else:
            L, W, c = rng.uniform(12, 26), 1.6, ['#46594f', '#4f6558', '#3d5250'][rng.randint(3)]
        bx = (np.abs(dx) < L + 2) & (np.abs(dy) < L + 2)
        u = dx[bx] * math.cos(an) + dy[bx] * math.sin(an)
        v = -dx[bx] * math.sin(an) + dy[bx] * math.cos(an)
        t = np.clip(u / L, 0, 1)
        w = W * np.sin(pi * t)
        k = sstep(0.8, -0.4, np.abs(v) - w) * (u > 0) * (u < L)
        q = col[bx]
        col[bx] = q * (1 - k[:, None]) + hexc(c) * rng.uniform(0.8, 1.15) * k[:, None]
        h = H[bx]
        H[bx] = np.maximum(h, h + k * 4)
    out('t_ground.jpg', shade(H, col * (0.85 + 0.3 * b)[..., None], hexc('#14131f'), hexc('#a79f98'), top=3))


def cobble_cells(n, N=46):
    """The positions of the stones in a picture of this width, and the distance of each texel to each stone."""
    rng = np.random.RandomState(4)
    pts = rng.rand(N, 2) * n
    y, x = np.mgrid[0:n, 0:n].astype(float)
    for _ in range(14):  # moves the stones apart, so that they are evenly distributed
        D = np.stack([np.hypot((x - p[0] + n / 2) % n - n / 2, (y - p[1] + n / 2) % n - n / 2) for p in pts])
        I = D.argmin(0)
        for i in range(N):
            m = I == i
            pts[i] = (
                pts[i] + np.array([((x[m] - pts[i][0] + n / 2) % n - n / 2).mean(), ((y[m] - pts[i][1] + n / 2) % n - n / 2).mean()])
            ) % n
    return rng, pts, D


def cobble(n=512):
    rng, pts, D = cobble_cells(n)
    N, I = len(pts), D.argmin(0)
    S_ = np.sort(D, 0)
    e = (S_[1] - S_[0]) * 0.5 + (tn(n, 12, 5, 4) - 0.5) * 5
    H = sstep(1, 16, e) * 13 + tn(n, 12, 7, 4) * 4
    v = rng.rand(N)[I]
    col = hexc('#5f6078') * (1 - v[..., None]) + hexc('#7f7684') * v[..., None]
    m = sstep(5, 1, e)[..., None]
    col = col * (1 - m) + hexc('#474866') * m
    out('t_cobble.jpg', shade(H, col, hexc('#383752'), hexc('#bcbad0'), top=4))


def bark(n=512):
    w = tn(n, 9, 3, 4, ar=0.25)
    r = np.abs(((np.mgrid[0:n, 0:n][1] / n * 9 + w * 2.2) % 1) - 0.5) * 2
    H = r * 12 + tn(n, 24, 6, 4, ar=0.3) * 5
    col = hexc('#4a3c48') * (1 - r[..., None]) + hexc('#6d5a60') * r[..., None]
    mo = sstep(0.58, 0.7, tn(n, 4, 12, 5))[..., None]
    col = col * (1 - 0.5 * mo) + hexc('#4d6f62') * 0.5 * mo
    out('t_bark.jpg', shade(H, col, hexc('#16111f'), hexc('#a994a4'), top=3))


def fir(n=512):  # groups of needles like scales
    rng = np.random.RandomState(6)
    H = np.zeros((n, n))
    col = np.tile(hexc('#1f3640'), (n, n, 1))
    y, x = np.mgrid[0:n, 0:n].astype(float)
    for i in range(300):
        cx, cy = rng.rand() * n, (300 - i) / 300 * n
        L = rng.uniform(44, 66)
        dx = (x - cx + n / 2) % n - n / 2
        dy = (cy - y + n / 2) % n - n / 2
        bx = (np.abs(dx) < L * 0.6) & (dy > -4) & (dy < L)
        t = dy[bx] / L
        a = np.abs(dx[bx]) / (L * 0.34 * np.sin(np.clip(t, 0, 1) * pi * 0.8 + 0.25))
        k = sstep(1, 0.8, a + 0.25 * np.abs(((dx[bx] * 0.22 + dy[bx] * 0.05) % 1) - 0.5)) * (t > 0)
        c = hexc('#2c4f54') * (1 - t[:, None]) + hexc('#5f8f86') * t[:, None]
        q = col[bx]
        col[bx] = q * (1 - k[:, None]) + c * rng.uniform(0.75, 1.1) * k[:, None]
        H[bx] = H[bx] * (1 - k) + k * (t * 12)
    out('t_fir.jpg', shade(H, col, hexc('#0c1826'), hexc('#a7d0c0'), top=2))


def portraits(n=512):  # four pictures, 2 × 2
    h = n // 2
    y, x = np.mgrid[0:h, 0:h] / h
    out_ = np.zeros((n, n, 3))
    P3 = lambda f, s_: fbm(np.stack([x * f, y * f, 0 * x], -1), s_)

    def ov(cx, cy, rx, ry, e=0.06):
        return sstep(1 + e, 1 - e, np.hypot((x - cx) / rx, (y - cy) / ry))[..., None]

    def over(r, c, m):
        return r * (1 - m) + hexc(c) * m

    for k, (bg, bg2) in enumerate((('#3a2a2e', '#6d4c34'), ('#23323c', '#4a6a66'), ('#33254a', '#6a4a78'), ('#2a2430', '#5e3a3a'))):
        r = hexc(bg) * (1 - ov(0.5, 0.55, 0.55, 0.6, 0.6)) + hexc(bg2) * ov(0.5, 0.55, 0.55, 0.6, 0.6)
        r = r * (0.8 + 0.4 * P3(9, k))[..., None]
        if k == 0:
            r = over(r, '#17101c', ov(0.5, 0.05, 0.36, 0.42))
            r = over(r, '#e6d8c0', ov(0.5, 0.42, 0.26, 0.09))
            r = over(r, '#8a7a86', ov(0.5, 0.43, 0.14, 0.05))
            r = over(r, '#e9dcc6', ov(0.5, 0.62, 0.115, 0.17))
            r = over(r, '#2a1a20', ov(0.5, 0.80, 0.13, 0.07))
        if k == 1:
            r = over(r, '#101820', ov(0.5, 0.0, 0.42, 0.5))
            r = over(r, '#101820', ov(0.5, 0.56, 0.20, 0.30))
            r = over(r, '#c9c4b4', ov(0.5, 0.55, 0.10, 0.15))
            r = over(r, '#7d8f8c', ov(0.5, 0.40, 0.05, 0.05))
        if k == 2:
            r = over(r, '#1a1024', ov(0.36, 0.05, 0.26, 0.42))
            r = over(r, '#1a1024', ov(0.68, 0.0, 0.2, 0.36))
            r = over(r, '#d9c0ae', ov(0.36, 0.56, 0.10, 0.14))
            r = over(r, '#3a2028', ov(0.36, 0.66, 0.115, 0.09))
            r = over(r, '#d9c0ae', ov(0.68, 0.45, 0.085, 0.11))
            r = over(r, '#b08040', ov(0.68, 0.53, 0.095, 0.07))
        if k == 3:
            r = over(r, '#1c1018', ov(0.5, 0.02, 0.40, 0.46))
            r = over(r, '#8a1a2a', ov(0.5, 0.16, 0.10, 0.26))
            r = over(r, '#d8cab0', ov(0.5, 0.60, 0.12, 0.17))
            r = over(r, '#1c1018', ov(0.5, 0.78, 0.22, 0.05))
            r = over(r, '#1c1018', ov(0.5, 0.86, 0.11, 0.12))
        for ex, ey in {
            0: ((0.455, 0.64), (0.545, 0.64)),
            1: ((0.46, 0.57), (0.54, 0.57)),
            2: ((0.325, 0.56), (0.395, 0.56), (0.655, 0.45), (0.705, 0.45)),
            3: ((0.452, 0.61), (0.548, 0.61)),
        }[k]:
            r = over(r, '#120a10', ov(ex, ey, 0.030, 0.036, 0.2))
            r = over(r, '#ffb060', ov(ex, ey, 0.009, 0.010, 0.4))
        st = P3(40, 9 + k)
        r = np.clip(r * (0.82 + 0.36 * st)[..., None] * (1 - 0.25 * sstep(0.55, 0.75, P3(5, 20 + k)))[..., None], 0, 1)
        v = 1 - 0.7 * sstep(0.30, 0.52, np.maximum(np.abs(x - 0.5), np.abs(y - 0.5)))
        r *= v[..., None]
        j, i = divmod(k, 2)
        out_[j * h : (j + 1) * h, i * h : (i + 1) * h] = r
    return out_


def art(n=512):
    out('t_art.jpg', portraits(n), 85)


def web(n=256):
    y, x = np.mgrid[0:n, 0:n] / n
    r = np.hypot(x, y)
    a = np.arctan2(y, x) / (pi / 2)
    d = np.full((n, n), 9.0)
    sp = [0, 0.13, 0.27, 0.43, 0.60, 0.78, 0.9, 1.0]
    for q in sp:
        d = np.minimum(d, np.abs(a - q) * r * 1.5)
    k = np.searchsorted(sp, a.clip(0, 0.9999), 'right') - 1
    lo = np.array(sp)[k]
    hi = np.array(sp + [1.1])[k + 1]
    t = (a - lo) / (hi - lo)
    sag = 1 + 0.16 * 4 * t * (1 - t)
    for q in (0.16, 0.27, 0.38, 0.50, 0.62, 0.76, 0.90):
        d = np.minimum(d, np.abs(r * sag - q))
    al = sstep(0.0075, 0.002, d) * sstep(1.0, 0.86, r) * (0.55 + 0.45 * tn(n, 6, 3, 3))
    img = np.ones((n, n, 4))
    img[..., 3] = al * 0.8
    p = public(*FOLDER, 't_web.png')
    save_img(p, img)
    print('t_web.png', os.path.getsize(p) // 1024, 'KB')


if __name__ == '__main__':
    for f in (wall, floor, wood, paper, carpet, plain, art, web, roof, ground, cobble, bark, fir):
        f()
    wood(name='t_timber.jpg', planks=1, cols=('#4b3230', '#5c3d33', '#3a2429'), sh='#170d18', hi='#a5785a')
