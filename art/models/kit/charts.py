"""Packs rectangles into a square, bottom left first."""


def skyline(rects, W):
    """Returns a position for each (width, height), or None if they don't all fit. Uses the skyline algorithm."""
    sk = [(0, 0, W)]
    pos = [None] * len(rects)
    for i in sorted(range(len(rects)), key=lambda i: (-rects[i][1], -rects[i][0])):
        w, h = rects[i]
        best = None
        for k in range(len(sk)):
            x = sk[k][0]
            if x + w > W:
                break
            y = 0
            j = k
            rem = w
            while rem > 0 and j < len(sk):
                y = max(y, sk[j][1])
                rem -= sk[j][2] - (max(0, x - sk[j][0]))
                j += 1
            if rem > 1e-9 or y + h > W:
                continue
            if best is None or y < best[0]:
                best = (y, x)
        if best is None:
            return None
        y, x = best
        pos[i] = (x, y)
        ns = []
        for a, b, c in sk:
            if a + c <= x or a >= x + w:
                ns.append((a, b, c))
                continue
            if a < x:
                ns.append((a, b, x - a))
            if a + c > x + w:
                ns.append((x + w, b, a + c - x - w))
        ns.append((x, y + h, w))
        ns.sort()
        sk = []
        for q in ns:
            if sk and sk[-1][1] == q[1]:
                sk[-1] = (sk[-1][0], q[1], sk[-1][2] + q[2])
            else:
                sk.append(q)
    return pos
