"""Letters for the walls: strokes with a soft front edge and round ends, one object per character."""
import math

import numpy as np
from kit import Kit, T


def arc(cx, cy, rx, ry, a, b, n):
    t = np.radians(np.linspace(a, b, n))
    return list(zip(cx + rx * np.cos(t), cy + ry * np.sin(t)))


# Strokes in a box one unit high; round shapes are polygons, like everything in the shop.
STROKES = {
    "A": [[(0, 0), (.42, 1), (.84, 0)], [(.143, .34), (.697, .34)]],
    "B": [[(0, .52), (.36, .52), *arc(.42, .26, .28, .26, 70, -70, 4), (.36, 0), (0, 0), (0, 1), (.38, 1),
           *arc(.40, .76, .24, .24, 70, -70, 4), (.36, .52)]],
    "C": [arc(.46, .5, .46, .5, 50, 310, 9)],
    "D": [[(0, 0), (0, 1), (.32, 1), *arc(.34, .5, .46, .5, 70, -70, 6), (.32, 0), (0, 0)]],
    "E": [[(.62, 1), (0, 1), (0, 0), (.62, 0)], [(0, .5), (.52, .5)]],
    "F": [[(.62, 1), (0, 1), (0, 0)], [(0, .5), (.52, .5)]],
    "G": [[*arc(.46, .5, .46, .5, 50, 330, 9), (.90, .46), (.54, .46)]],
    "H": [[(0, 0), (0, 1)], [(.72, 0), (.72, 1)], [(0, .5), (.72, .5)]],
    "I": [[(0, 0), (0, 1)]],
    "J": [[(.50, 1), (.50, .28), *arc(.25, .26, .25, .26, 0, -150, 5)]],
    "K": [[(0, 0), (0, 1)], [(.64, 1), (.04, .46)], [(.24, .62), (.68, 0)]],
    "L": [[(0, 1), (0, 0), (.60, 0)]],
    "M": [[(0, 0), (0, 1), (.46, .36), (.92, 1), (.92, 0)]],
    "N": [[(0, 0), (0, 1), (.72, 0), (.72, 1)]],
    "O": [arc(.5, .5, .5, .5, 0, 360, 13)],
    "P": [[(0, 0), (0, 1), (.38, 1), *arc(.40, .74, .26, .26, 70, -70, 4), (.36, .48), (0, .48)]],
    "Q": [arc(.5, .5, .5, .5, 0, 360, 13), [(.58, .28), (.92, -.06)]],
    "R": [[(0, 0), (0, 1), (.38, 1), *arc(.40, .74, .26, .26, 70, -70, 4), (.36, .48), (0, .48)],
          [(.34, .48), (.68, 0)]],
    "S": [[*arc(.34, .75, .32, .25, 35, 250, 6), *arc(.34, .25, .34, .25, 70, -145, 6)]],
    "T": [[(0, 1), (.76, 1)], [(.38, 1), (.38, 0)]],
    "U": [[(0, 1), (0, .34), *arc(.35, .34, .35, .34, 200, 340, 5), (.70, .34), (.70, 1)]],
    "V": [[(0, 1), (.42, 0), (.84, 1)]],
    "W": [[(0, 1), (.28, 0), (.56, .74), (.84, 0), (1.12, 1)]],
    "X": [[(0, 0), (.72, 1)], [(0, 1), (.72, 0)]],
    "Y": [[(0, 1), (.38, .46), (.76, 1)], [(.38, .46), (.38, 0)]],
    "Z": [[(0, 1), (.68, 1), (0, 0), (.70, 0)]],
    "0": [arc(.36, .5, .36, .5, 0, 360, 13)],
    "1": [[(0, .76), (.28, 1), (.28, 0)]],
    "2": [[*arc(.32, .70, .32, .30, 160, -30, 6), (0, 0), (.66, 0)]],
    "3": [[(0, 1), (.60, 1), (.28, .60), *arc(.30, .30, .34, .30, 70, -150, 6)]],
    "4": [[(.50, 0), (.50, 1), (0, .28), (.70, .28)]],
    "5": [[(.58, 1), (.08, 1), (.04, .56), *arc(.30, .31, .34, .31, 100, -150, 7)]],
    "6": [[(.46, 1), (.10, .56), *arc(.34, .32, .34, .32, 150, 510, 11)]],
    "7": [[(0, 1), (.64, 1), (.22, 0)]],
    "8": [arc(.34, .76, .28, .24, -90, 270, 9), arc(.34, .27, .34, .27, 90, 450, 9)],
    "9": [[(.22, 0), (.58, .44), *arc(.34, .68, .34, .32, -30, -390, 11)]],
    "&": [[(.78, 0), (.14, .72), *arc(.32, .80, .20, .20, 190, -30, 5), (.06, .36),
           *arc(.30, .24, .28, .24, 170, 320, 5), (.74, .44)]],
    "-": [[(0, .46), (.40, .46)]],
    "=": [[(0, .32), (.52, .32)], [(0, .66), (.52, .66)]],
    ":": [[(0, .18), (0, .22)], [(0, .68), (0, .72)]],
}
TALL, THICK, DEEP = .30, .17, .040


def meets(char, stroke, last, thick):
    """Whether that end of the stroke lies on another part of the letter."""
    end = np.array(stroke[-1 if last else 0])
    for other in STROKES[char]:
        for i, (a, b) in enumerate(zip(np.array(other), np.array(other[1:]))):
            own = other is stroke and i == (len(stroke) - 2 if last else 0)
            t = np.clip((end - a) @ (b - a) / ((b - a) @ (b - a)), 0, 1)
            if not own and np.linalg.norm(a + t * (b - a) - end) < thick / 2:
                return True
    return False


def painted(path):
    """As a brush does it: lines from one sharp corner to the next, and a curve for every slight bend."""
    p, sharp = np.array(path, float), 60
    for _ in range(3):                         # a slight bend is cut off, and what is left of it once more
        loop = np.allclose(p[0], p[-1])
        points = p[:-1] if loop else p
        cut, corners = [], []
        for i, (a, b, c) in enumerate(zip(np.roll(points, 1, 0), points, np.roll(points, -1, 0))):
            way, on = (b - a) / np.linalg.norm(b - a), (c - b) / np.linalg.norm(c - b)
            ends = not loop and i in (0, len(points) - 1)
            if ends or way @ on < math.cos(math.radians(sharp)):
                corners.append(len(cut))
                cut.append(b)
            else:
                cut += [b + (a - b) / 4, b + (c - b) / 4]
        p = np.array(cut + cut[:1] if loop else cut)
    cuts = sorted({0, *corners, len(p) - 1})
    return [p[a:b + 1] for a, b in zip(cuts, cuts[1:])]


def stroke(k, path, tall, thick, deep, colour, joined=(False, False)):
    """A joined end goes in below the front of what it meets; the others are round."""
    p = np.array(path, float)
    loop = np.allclose(p[0], p[-1])
    d = np.diff(p, axis=0)
    d /= np.linalg.norm(d, axis=1)[:, None]
    n = np.stack([-d[:, 1], d[:, 0]], 1)
    before, after = np.concatenate([n[-1:] if loop else n[:1], n]), np.concatenate([n, n[:1] if loop else n[-1:]])
    side = (before + after) / np.maximum(1 + (before * after).sum(1), .35)[:, None] * thick / 2
    high = deep * np.linspace(1, 1 if loop else .97, len(p))       # where it crosses itself, one part is in front
    for end, into in ((0, joined[0]), (-1, joined[1])) if not loop else ():
        if into:
            high[end] *= .93
            continue
        tip, at = p[end] + d[end] * thick * .34 * (1 if end else -1), len(p) if end else 0
        p, side, high = (np.insert(a, at, new, 0) for a, new in ((p, tip), (side, side[end] * .55), (high, high[end])))
    if not deep:                               # painted, not built
        v = np.concatenate([[(q[0] * tall, 0, q[1] * tall) for q in (at - o, at + o)] for at, o in zip(p, side)])
        k.add(v, [(2 * i, 2 * i + 2, 2 * i + 3, 2 * i + 1) for i in range(len(p) - 1)], colour)
        return
    rings = []
    for at, o, h in zip(p, side, high):
        soft = o * (1 - .26)
        rings.append([((at + q)[0] * tall, y, (at + q)[1] * tall) for q, y in
                      ((o, 0), (o, -h * .72), (soft, -h), (-soft, -h), (-o, -h * .72), (-o, 0))])
    k.loft(np.array(rings), colour, (not loop, not loop), 42, closed=False)


def glyph(char, tall=TALL, thick=THICK, deep=DEEP, colour="main"):
    """Its back is on the wall, y=0; the origin is the left end of the baseline."""
    k = Kit(char)
    for i, s in enumerate(STROKES[char]):
        if deep:
            ends = [meets(char, s, last, thick) for last in (False, True)]
            stroke(k, s, tall, thick, deep * (1 - .03 * i), colour, ends)
        else:
            for line in painted(s):
                stroke(k, line, tall, thick, 0, colour)
    left = min(part["v"][:, 0].min() for part in k.parts)
    return Kit(char).put(k, T(-left, 0, 0))


def text(words, tall=TALL, gap=.13, **style):
    """Centred on the origin."""
    k, x = Kit("text"), 0
    for ch in words:
        if ch == " ":
            x += .4 * tall
            continue
        g = glyph(ch, tall, **style)
        k.put(g, T(x, 0, 0))
        x += max(p["v"][:, 0].max() for p in g.parts) + gap * tall
    return Kit("text").put(k, T(-(x - gap * tall) / 2, 0, 0))
