"""Writes the JSON files next to the models. Each entry has its own line, so that changes are easy to read."""
import json
import os

from places import work


def save(path, document):
    with open(path, 'w') as file:
        if isinstance(document, list):
            file.write('[\n%s\n]\n' % ',\n'.join(compact(v) for v in document))
            return
        lines = []
        for key, value in document.items():
            if isinstance(value, list) and value and isinstance(value[0], dict):
                value = '[\n%s\n  ]' % ',\n'.join('    ' + compact(v) for v in value)
            elif key == 'materials':
                value = '{\n%s\n  }' % ',\n'.join('    %s: %s' % (json.dumps(k), compact(v)) for k, v in value.items())
            else:
                value = compact(value)
            lines.append('  %s: %s' % (json.dumps(key), value))
        file.write('{\n%s\n}\n' % ',\n'.join(lines))


def compact(value):
    return json.dumps(value, separators=(',', ':'))


def game(p):
    """Converts a point from Blender's axes to the game's."""
    return [round(float(v), 3) + 0 for v in (p[0], p[2], -p[1])]


def cells(views):
    """The entries of a map's cells. A room has an entry for each of its cells; `sees` lists all entries of the visible rooms."""
    views = list(views)
    entries = {}
    for index, (room, _, _) in enumerate(views):
        entries.setdefault(room.name, []).append(index)
    names = list(dict.fromkeys(room.name for room, _, _ in views))
    for room, box, seen in views:
        yield dict(path=room.name, boxes=[box], sees=sorted(i for k in seen for i in entries[names[k]]))


def probes(rooms, baked, finished):
    """The light for figures, as one grid for each area. If an area's baked light is missing, the game's present one is used."""
    before = load(finished) or []
    grids = []
    for room in rooms:
        start = len(grids)
        grids += load(work(baked, room.name + '.json')) or before[start : start + len(room.areas)]
    return grids


def load(path):
    if os.path.exists(path):
        with open(path) as file:
            return json.load(file)
