"""The camera rig of a match: a camera that moves around the figure, and four pictures in front of it that the game can fade in."""
from record import target, write_record
from qm import *

WIDTH, HEIGHT = 256, 128
FOV, AWAY = 60, 0.30  # field of view, and distance of the pictures from the camera; they are wide enough for the widest phones
tall = 2 * AWAY * math.tan(math.radians(FOV / 2)) * 1.04
wide = tall * 2.2


def board(name, draw):
    """Adds a picture. `draw(x, y, edge)` returns colour and opacity; `edge` is 0 in the middle of the view and 1 in its corners."""
    y, x = np.mgrid[0:HEIGHT, 0:WIDTH]
    x, y = ((x + 0.5) / WIDTH * 2 - 1), (y + 0.5) / HEIGHT * 2 - 1
    edge = np.clip(np.hypot(x * 1.05, y * 0.80) / 1.25, 0, 1)
    colour, density = draw(x, y, edge)
    save_img(target(name), np.concatenate([np.broadcast_to(colour, (HEIGHT, WIDTH, 3)), np.clip(density, 0, 1)[..., None]], 2))


def grain(x, y, sx, sy, seed=0):
    return fbm(np.stack([x * sx, y * sy, 0 * x], -1), seed)


def wardrobe(x, y, edge):
    """The view from inside a wardrobe: between two doors that aren't quite closed, and through the gaps between their boards."""
    gap = 0.47 + 0.006 * np.sin(y * 5)
    door = sstep(gap, gap + 0.03, np.abs(x))
    board = (np.abs(x) - gap) / 0.15
    crack = sstep(0.90, 0.97, board % 1) * (board > 0.5) * sstep(0.95, 0.75, np.abs(y))
    wood = grain(x, y, 30, 3)
    colour = hexc('#0c0710') * (1 - wood[..., None]) + hexc('#2a1820') * wood[..., None]
    lit = np.exp(-(((np.abs(x) - gap - 0.02) / 0.012) ** 2))[..., None]
    colour = colour * (1 - 0.45 * lit) + hexc('#7a5a4c') * 0.45 * lit
    return colour, np.maximum(door * (1 - 0.75 * crack), 0.75 * sstep(0.35, 1.0, edge))


def velvet(x, y, edge):
    """The view through the stealth mask: indigo with silver ornaments at the edge."""
    a, r = np.arctan2(y, x), np.hypot(x, y)
    scroll = sstep(0.80, 0.95, np.sin(r * 26 + 3 * np.sin(a * 6))) * sstep(0.62, 0.95, edge)
    return hexc('#1c1850') + (hexc('#c8d2f4') - hexc('#1c1850')) * 0.55 * scroll[..., None], sstep(0.30, 0.95, edge)


def blood(x, y, edge):
    """The view for a hunter who can hear heartbeats: crimson veins that grow from the sides."""
    a = np.arctan2(y, x)
    vein = np.exp(-((np.sin(a * 7 + 6 * grain(x, y, 3, 2.4)) / 0.16) ** 2)) * sstep(0.45, 1.0, edge)
    return hexc('#5a0614') + (hexc('#ff4a30') - hexc('#5a0614')) * 0.8 * vein[..., None], 0.80 * sstep(0.40, 1.0, edge) + 0.25 * vein


def smoke(x, y, edge):
    """The view with the sneak potion: violet smoke."""
    wisp = grain(x + 0.2 * np.sin(y * 4), y, 4, 7, 3)
    return hexc('#2c1450') + (hexc('#a878e0') - hexc('#2c1450')) * (0.7 * sstep(0.45, 0.75, wisp))[..., None], sstep(
        0.25, 1.0, edge + 0.35 * (wisp - 0.5)
    )


BOARDS = (
    ('mask', 'lens_wardrobe.png', wardrobe),
    ('Ys_mask/Mask', 'lens_stealth.png', velvet),
    ('r_2002_skill_cam/board', 'lens_hearing.png', blood),
    ('ef_2d_buff_inv3006/camera_mask', 'lens_sneak.png', smoke),
)
nodes = [dict(path='Camera', position=[0, 0.57, 2.12], rotation=[-15, 0, 0], camera=dict(fov=FOV, near=0.1, far=300))]
for path, name, draw in BOARDS:
    board(name, draw)
    nodes.append(dict(path='Camera/' + path.split('/')[0], active=False))
    # the game moves the sneak potion's picture 0.1 closer
    away = AWAY + 0.1 * path.startswith('ef_2d')
    sprite = dict(map=name, width=wide, height=tall, additive=False, facing='fixed')
    if path == 'mask':  # the game limits its opacity to a half, so it takes three to close the doors
        sprite['at'] = [[0, 0, 0], [0, 0, 0.0004], [0, 0, 0.0008]]
    nodes.append(dict(path='Camera/' + path, position=[0, 0, -away], sprite=sprite))
write_record('roleCamera', dict(name='roleCamera', nodes=nodes))
