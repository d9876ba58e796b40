"""Writes finished props with their JSON files."""
import json

from places import public


def target(name):
    return public('scene', 'Conventional', name)


def rounded(value):
    if hasattr(value, 'tolist'):
        value = value.tolist()
    if isinstance(value, dict):
        return {k: rounded(v) for k, v in value.items() if v is not None}
    if isinstance(value, (list, tuple)):
        return [rounded(v) for v in value]
    if isinstance(value, float):
        value = round(value, 4)
        return int(value) if value == int(value) else value
    return value


def write_record(name, record):
    """Writes each entry on its own line, so that changes are easy to read."""
    lines = []
    for key, value in rounded(record).items():
        if isinstance(value, list) and value and isinstance(value[0], dict):
            value = '[\n%s\n  ]' % ',\n'.join('    ' + json.dumps(v) for v in value)
        else:
            value = json.dumps(value)
        lines.append('  %s: %s' % (json.dumps(key), value))
    with open(target(name + '.json'), 'w') as out:
        out.write('{\n%s\n}\n' % ',\n'.join(lines))
