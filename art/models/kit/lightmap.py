"""Assigns a position in the light map to each face of a scenery: `part.light` contains the uv of the faces' corners.

Most parts have charts of their own. Others use the light of another part: `borrow` is True for the nearest surface, or names the part.
With `lit_at` they take the light of that position. Borrowing doesn't move anything in the map, so gaps can be covered without baking
again. A part with `relit` has a chart, but still uses other light.
"""
from mathutils import Vector
from mathutils.bvhtree import BVHTree

from charts import skyline
from shapes import *
from surface import islands, smart_uv

TURNS = (0, 0.2, 0.4, 0.6, pi / 4, 0.95, 1.15, 1.35)
TRIES = 11


def lay_out(room, width, gap, least):
    """Assigns light to all parts, in a map of `width` texels. `gap` is the margin around each chart, and `least` the minimum width and height of
    a chart. Returns the number of charts, and the texels per metre.
    """
    for part in room.P:
        part.uv = part.uv or smart_uv(part, 60)
        part.light = [None] * len(part.F)
    charts = [Chart(part, faces) for part in room.P if not borrows(part) for faces in faces_of_charts(part)]
    texels, places = largest(np.array([chart.size for chart in charts]), width, gap, least)
    for chart, place in zip(charts, places):
        chart.lay(np.array(place), texels, width, gap, least)
    if hasattr(room, 'ground'):
        borrow_from_ground(room.P, *room.ground)
    else:
        borrow_from_nearest(room.P)
    return len(charts), texels


def borrows(part):
    return bool(getattr(part, 'borrow', 0))


def faces_of_charts(part):
    charts = islands(part.F, part.uv)
    return [np.nonzero(charts == k)[0] for k in range(charts.max() + 1)] if len(charts) else []


class Chart:
    """Connected faces of a part, turned so that they need little space."""

    def __init__(s, part, faces):
        s.part, s.faces = part, faces
        corners = np.concatenate([np.array(part.uv[i]) for i in faces])
        s.turn = upright(corners)
        s.low = (corners @ s.turn).min(0)
        s.size = np.ptp(corners @ s.turn, axis=0) * part.ld

    def lay(s, place, texels, width, gap, least):
        wider = np.maximum(1, least / np.maximum(s.size * texels, 1e-6))
        for i in s.faces:
            s.part.light[i] = ((np.array(s.part.uv[i]) @ s.turn - s.low) * s.part.ld * texels * wider + gap + 0.5 + place) / width


def upright(corners):
    """The rotation with which the corners fill the smallest rectangle, which is at least as wide as high."""
    best = None
    for angle in TURNS:
        wide, high = np.ptp(corners @ turned_by(angle), axis=0)
        if best is None or wide * high < best[0] * 0.97:
            best = wide * high, angle + (pi / 2 if wide < high - 1e-4 else 0)
    return turned_by(best[1])


def turned_by(angle):
    c, s = math.cos(angle), math.sin(angle)
    return np.array([[c, -s], [s, c]])


def largest(sizes, width, gap, least):
    """The largest number of texels per metre with which all charts fit, and the position of each chart."""
    low, high = 2.0, math.sqrt(width * width / sizes.prod(1).sum())
    for _ in range(TRIES):
        texels = (low + high) / 2
        places = skyline([tuple(max(least, int(math.ceil(side * texels))) + 1 + 2 * gap for side in size) for size in sizes], width)
        if places:
            low, best = texels, (texels, places)
        else:
            high = texels
    return best


def borrow_from_ground(parts, ground, xs, ys):
    """Gives grass, pebbles and mushrooms the light of the ground below them. The ground is a grid over xs and ys."""
    light = np.zeros((len(ground.V), 2))
    for face, corners in zip(ground.F, ground.light):
        light[list(face)] = corners
    light = light.reshape(len(ys), len(xs), 2)
    lenders = {}
    for part in filter(borrows, parts):
        if isinstance(part.borrow, Part):
            part.light = light_from(part.borrow, part, lenders)
            continue
        x, y, _ = part.V.mean(0)
        x = np.clip((x - xs[0]) / (xs[1] - xs[0]), 0, len(xs) - 1.001)
        y = np.clip((y - ys[0]) / (ys[1] - ys[0]), 0, len(ys) - 1.001)
        i, j = int(y), int(x)
        up, across = y - i, x - j
        here = (light[i, j] * (1 - across) + light[i, j + 1] * across) * (1 - up) + (light[i + 1, j] * (1 - across) + light[i + 1, j + 1] * across) * up
        part.light = [[tuple(here)] * len(face) for face in part.F]


def borrow_from_nearest(parts):
    """Gives parts the light of the nearest surface that faces the same direction, or of the part that they name."""
    takes = lambda part: borrows(part) or getattr(part, 'relit', False)
    if not any(map(takes, parts)):
        return
    lit = Lit([(part, range(len(part.F))) for part in parts if not takes(part)])
    lenders = {}
    for part in filter(takes, parts):
        if isinstance(getattr(part, 'borrow', 0), Part):
            part.light = light_from(part.borrow, part, lenders)
            continue
        for i, face in enumerate(part.F):
            middle, way = looks(part.V[list(face)])
            part.light[i] = [tuple(lit.facing(getattr(part, 'lit_at', middle), way))] * len(face)


class Lit:
    """Triangles with known light, for lookups by position."""

    def __init__(s, faces):
        """`faces`: pairs of a part and the indices of its faces."""
        corners = [(part.V[part.F[i][k]], part.light[i][k]) for part, chosen in faces for i in chosen for j in range(1, len(part.F[i]) - 1) for k in (0, j, j + 1)]
        s.places, s.uv = (np.array(column, float) for column in zip(*corners))
        s.tree = BVHTree.FromPolygons(s.places.tolist(), np.arange(len(s.places)).reshape(-1, 3).tolist())

    def nearest(s, place):
        return s.at(s.tree.find_nearest(Vector(place)))

    def facing(s, place, way):
        """The light of a surface within half a metre of a position. Surfaces that face the direction `way` are preferred."""
        near = s.tree.find_nearest_range(Vector(place), 0.5) or [s.tree.find_nearest(Vector(place))]
        return s.at(min(near, key=lambda met: met[3] + 0.4 * (1 - met[1].dot(Vector(way)))))

    def at(s, met):
        place, _, k, _ = met
        corners = slice(3 * k, 3 * k + 3)
        return shares(place, s.places[corners]) @ s.uv[corners]


def shares(place, corners):
    """The weights of a triangle's corners for a position on it."""
    weights = np.linalg.lstsq(np.vstack([np.stack(corners, 1), np.ones(3)]), np.append(place, 1), rcond=None)[0].clip(0, 1)
    return weights / weights.sum()


def light_from(lender, borrower, lenders):
    """The light for a part that is on or above another: each corner takes that of the nearest position on the other's largest chart."""
    if lender not in lenders:
        lenders[lender] = Lit([(lender, max(faces_of_charts(lender), key=len))])
    lit = lenders[lender]
    places = [borrower.lit_at] * len(borrower.V) if hasattr(borrower, 'lit_at') else borrower.V
    at = [lit.nearest(place) for place in places]
    # At the edge of the lender's chart, interpolated positions could end up in the light of another part.
    wide = np.ptp(lit.uv, 0).max() * 0.4 if borrower.name == 'card' else 9
    at = [at[0] if np.abs(uv - at[0]).max() > wide else uv for uv in at]
    return [[tuple(at[v]) for v in face] for face in borrower.F]


def looks(corners):
    """The centre of a face and its direction."""
    return corners.mean(0), norm(sum(np.cross(a - corners[0], b - corners[0]) for a, b in zip(corners[1:], corners[2:])))
