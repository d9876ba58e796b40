"""The kinds of entries in a map's plan. Lengths are in metres; x points east, z north and y up, as in the game."""
from dataclasses import dataclass


@dataclass(frozen=True)
class Slope:
    """The height of a ramp below a flight of stairs, at its smaller and at its larger coordinate."""

    axis: str
    low: float
    high: float


@dataclass(frozen=True)
class Area:
    name: str
    x: tuple
    z: tuple
    y: object  # a height or a Slope
    top: float = 99  # height of the ceiling; there's none outdoors

    def height(self, x, z):
        if not isinstance(self.y, Slope):
            return self.y
        (a, b), at = (self.x, x) if self.y.axis == 'x' else (self.z, z)
        t = min(1, max(0, (at - a) / (b - a)))
        return self.y.low + (self.y.high - self.y.low) * t

    @property
    def floor(self):
        return min(self.y.low, self.y.high) if isinstance(self.y, Slope) else self.y

    def holds(self, x, z, y, reach=0.1):
        inside = self.x[0] <= x <= self.x[1] and self.z[0] <= z <= self.z[1]
        return inside and abs(self.height(x, z) - y) < reach


@dataclass(frozen=True)
class Opening:
    """An opening between two areas: a part of the line that they share."""

    a: str
    b: str
    line: str  # 'x': the wall is at x = at and runs along z; 'z': the other way round
    at: float
    span: tuple
    door: bool = False  # there's a wall above it


@dataclass(frozen=True)
class Block:
    """An object on the floor that blocks the way. `what` is the name of the function that draws it."""

    what: str
    area: str
    x: tuple
    z: tuple
    tall: float
    y: float = 0
    turn: object = None  # degrees (0: its front faces −z); without it, its back is at the nearest wall

    @property
    def middle(self):
        return (self.x[0] + self.x[1]) / 2, (self.z[0] + self.z[1]) / 2
