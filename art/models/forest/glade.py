"""One of the forest's eight places while it is being built: a room of the kit with its own colours.

Points are (x, z, y): the position seen from above, then the height.
"""
from dataclasses import dataclass, field

import kit
from kit import *
from plan import AREAS

kit.TILE.update(ground=3.2, bark=1.7, hair=1.9, shingle=1.8, cobble=2.2, plank=1.5, wall=2.6, plain=1.6, epitaph=1)
kit.AVG.update(ground='#6f8a80', bark='#7a7c90', hair='#a8b0b0', shingle='#54607a', cobble='#6f7086', plank='#8a7a86', wall='#6c6e86', plain='#d8d8d8', epitaph='#d8d8d8')

LOOSE = 'leaves'  # the material of all cards with plants
BAKED = 'veil'  # the material of parts that catch light and throw shadows, but are never drawn
kit.TILE[LOOSE] = kit.TILE[BAKED] = 1
kit.AVG.update({LOOSE: '#a8b0b0', BAKED: '#a8b0b0'})
FINE = '_fine'  # ends the names of materials and nodes that are only drawn from nearby
kit.AVG.update({name + FINE: colour for name, colour in kit.AVG.items()})

AMBER, TEAL, EMBER, CRIMSON = (1, 0.50, 0.17), (0.08, 0.9, 0.7), (1, 0.24, 0.05), (1, 0.10, 0.10)
VOID = '#08070f'  # the colour of mouths, hollows and open doors


@dataclass(frozen=True)
class Mood:
    """The colours of a place: ground, leaves and the light of the sky. They make the places easy to tell apart."""

    ground: str
    patches: str  # moss, leaves or frost on the ground
    sky: tuple
    hair: list = field(default_factory=list)  # colours of the treetops; if it's empty, the trees are bare and have one more arm
    bark: str = '#cfd3e2'
    long: float = 1.0  # length of the leaves that hang from the treetops
    tall: float = 1.0  # height of the trees
    is_frozen: bool = False  # loose stones are covered with frost too
    lift: float = 2.6  # how much its darkest corners are brightened with their own light
    dusk: float = 0.2  # how much they are brightened with evening light


PETROL = ['#4a7f84', '#3d6c7e', '#567f78', '#46668a']
# for each place: areas, width of the light map, mood
GLADES = dict(
    green=('green pond_way camp_way circle_rise', 1408, Mood('#82928e', '#5c7864', (0.08, 0.20, 0.33), PETROL, lift=3, dusk=0.28)),
    crossroads=('crossroads graves_way gate_rise hill_road', 1408, Mood('#8f8c84', '#6c7060', (0.08, 0.19, 0.34), PETROL)),
    gate=('gate gate_north hill_gate', 1024, Mood('#8a97aa', '#5e6c8c', (0.07, 0.20, 0.42))),
    graves=('graves west_way north_way', 1280, Mood('#9a95b4', '#6a6c8e', (0.14, 0.15, 0.42), bark='#c8c4e0')),
    camp=('camp east_way', 1152, Mood('#76686a', '#463c46', (0.12, 0.12, 0.20), bark='#6a5c5c', tall=0.72, lift=5, dusk=0.5)),
    pond=('pond pond_rise', 1152, Mood('#64887a', '#38604e', (0.05, 0.23, 0.27), ['#5fa07c', '#4c8c78', '#6aa888'], long=2.0, lift=4, dusk=0.3)),
    hill=('hill', 1024, Mood('#94755c', '#a8602c', (0.12, 0.17, 0.30), ['#b07a44', '#9a6a44', '#a88a50'], bark='#d8c4b4', lift=3, dusk=0.24)),
    circle=('circle circle_north', 1152, Mood('#98aabb', '#d4e8f4', (0.10, 0.25, 0.40), ['#b4d0e0', '#9cc0d8', '#c4dce4'], bark='#f4f8ff', is_frozen=True)),
)

# The position of pictures in the texture of lights: left, bottom, width, height.
WINDOW, WHITE = (0, 0, 0.5, 1), (0.75, 0.5)
INSET = 0.01


class Glade(Room):
    def __init__(s, name):
        super().__init__()
        areas, s.size, s.mood = GLADES[name]
        s.name = name
        s.areas = [AREAS[a] for a in areas.split()]
        s.shining = []  # parts that need no light
        s.halos = []  # positions of soft light around lanterns and windows
        s.smoke = []
        s.rings = []  # centres of the rings of signs on the ground
        s.pools = []  # puddles, which reflect the sky
        s.seals = []  # the crimson seals of the closed gate, as (middle, one edge, other edge)
        s.signs = []  # teal signs on stone, like `seals`

    def lamp(s, place, watts, colour=AMBER):
        s.lights.append((tuple(place), watts, colour))

    def shine(s, V, F, colour='#ffffff', uv=None, both=False):
        """Adds glowing faces in one colour, or with a colour for each corner."""
        part = Part('light', V, list(F) + ([f[::-1] for f in F] if both else []))
        part.uv0 = (uv + [u[::-1] for u in uv] if both else uv) if uv else [[WHITE] * len(f) for f in part.F]
        part.tint = np.tile(hexc(colour) if isinstance(colour, str) else colour, (len(part.V), 1)) if np.ndim(colour) < 2 else np.asarray(colour)
        s.shining.append(part)
        return part

    def pane(s, corners):
        """Adds a lit window, given by its corners from the lower left one on."""
        left, low, w, h = WINDOW
        l, b, r, t = left + INSET, low + INSET, left + w - INSET, low + h - INSET
        s.shine(corners, [(0, 1, 2, 3)], uv=[[(l, b), (r, b), (r, t), (l, t)]], both=True)
        s.halos.append(tuple(np.mean(corners, 0)))

    def disc(s, middle, across, up, colour, edge=None, steps=14):
        """Adds a glowing disc. `edge` is the colour of its rim."""
        middle = a3(*middle)
        rim = [middle + across * math.cos(t) + up * math.sin(t) for t in np.arange(steps) / steps * 2 * pi]
        tint = np.vstack([hexc(colour), np.tile(hexc(edge or colour), (steps, 1))])
        s.shine([middle, *rim], [(0, 1 + i, 1 + (i + 1) % steps) for i in range(steps)], tint, both=True)

    def flame(s, x, z, y):
        s.flames.append((x, z, y))

    def set_apart(s):
        """Marks parts that are only drawn from nearby: everything that grows on the ground, and the folds of faces."""
        for part in s.P:
            if grows_on_ground(part) or getattr(part, 'is_fine', False):
                part.mat += FINE

    def turned(s, start, M):
        """Moves all parts that were added since `start`."""
        for part in s.P[start:]:
            part.xform(M)


def grows_on_ground(part):
    return getattr(part, 'borrow', 0) == 1


def takes_light_of_part(part):
    return isinstance(getattr(part, 'borrow', 0), Part)


def standing(x, z, y=0.0, turn=0.0, tilt=0.0, size=1.0):
    """The matrix that moves a thing to its position. In its own axes its front faces −z."""
    return T(x, z, y) @ R('Z', turn) @ R('X', tilt) @ S(size)
