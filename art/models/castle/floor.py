"""Writes the files that a match reads besides the scene: the castle's walkable mesh and its points."""
import json
import re

from ground import mesh_text
from places import PUBLIC, public
from points import all_points

MESH = ('cfg', 'navMesh', '5_NavMesh.json')
POINTS = ('cfg', 'scenesInfo.json')


def points_text(text):
    """The table's text with the castle's keys replaced. The lines of all other keys stay unchanged."""
    for key, value in all_points().items():
        start = re.search(r'"%s"\s*:\s*' % key, text)
        if not start:
            text = re.sub(r'\s*\}\s*$', ',\n  "%s": %s\n}\n' % (key, json.dumps(value)), text)
            continue
        old, end = json.JSONDecoder().raw_decode(text, start.end())
        if old != json.loads(json.dumps(value)):
            text = text[: start.end()] + lines(value) + text[end:]
    return text


def lines(value, depth=1):
    """Formats a table with one record in each line."""
    pad = '  ' * (depth + 1)
    if isinstance(value, dict) and not {'position', 'radius'} & set(value):
        rows = ['%s%s: %s' % (pad, json.dumps(k), lines(v, depth + 1)) for k, v in value.items()]
        return '{\n%s\n%s}' % (',\n'.join(rows), '  ' * depth)
    if isinstance(value, list) and value and isinstance(value[0], dict):
        return '[\n%s\n%s]' % (',\n'.join(pad + json.dumps(v) for v in value), '  ' * depth)
    return json.dumps(value)


def files():
    with open(public(*POINTS)) as file:
        table = file.read()
    yield public(*MESH), mesh_text('5_NavMesh')
    yield public(*POINTS), points_text(table)


def write():
    for path, text in files():
        with open(path, 'w') as file:
            file.write(text)


def check():
    """Fails if a file differs from what the plan gives."""
    for path, text in files():
        with open(path) as file:
            same = json.loads(file.read()) == json.loads(text)
        if not same:
            raise SystemExit(path[len(PUBLIC) + 1 :] + ' doesn\'t match the castle\'s plan. Run: npm run art -- models castle --floor')
    print('The castle fits its plan')
