"""What lies around the town: a meadow within a hedge, fields behind it, and hills with woods and farms.

Fields and hills stand on one grid: its columns run round the town, its rows from the hedge to the horizon.  A field is a
few cells of it, so that colours end where hedges stand.
"""
import math
import numpy as np
from houses import GLASS
from kit import Kit, R, T, blend, rgb, shade

MIDDLE, HALF, GROUND = np.array((0, 21.)), np.array((96., 72.)), -.16      # of the meadow
HORIZON, COLUMNS, ROWS = 236, 96, 15
SIDES = 4
WIDE, DEEP = 6, 3                                                          # of a field, in cells
CROPS = ("#8FBA58", "#DCC06A", "#78A551", "#AECB62", "#6D9E52", "#CDB562", "#9CC55F")


def chance(*of):
    """From 0 to 1, and the same for the same numbers."""
    return math.sin(sum(n * f for n, f in zip(of, (12.9898, 78.233, 37.719))) + 4.1) * 43758.5453 % 1


def rise(t, low, high):
    t = min(max((t - low) / (high - low), 0), 1)
    return t * t * (3 - 2 * t)


def height(x, y):
    """Soft swells, then a range of hills that falls again behind its ridge."""
    beyond = math.hypot(max(abs(x - MIDDLE[0]) - HALF[0], 0), max(abs(y - MIDDLE[1]) - HALF[1], 0))
    a, far = math.atan2(y - MIDDLE[1], x), math.hypot(x, y)
    swell = 1 + math.sin(x * .045 + 1.2 * math.sin(y * .031)) * math.cos(y * .052 + .6)
    ridge = 22 + 8 * math.sin(a * 3 + .7) + 5 * math.sin(a * 7 + 2) + 2 * math.sin(a * 13)
    hill = ridge * rise(far, 120, 205) * (1 - .6 * rise(far, 210, HORIZON))
    return GROUND + 2.4 * swell * rise(beyond, 4, 45) + hill * rise(beyond, 0, 40)


def place(column, row):
    """Where a corner of the grid lies; in between, too.  Each side of the meadow has as many columns."""
    side, along = divmod(column * SIDES / COLUMNS, 1)
    a, way = math.radians(90 * side), np.array((1, 2 * along - 1))
    inner = MIDDLE + HALF * (R("z", 90 * side)[:2, :2] @ way)
    a += math.pi / 4 * way[1]
    x, y = inner + (HORIZON * np.array((math.cos(a), math.sin(a))) - inner) * row / ROWS
    return np.array((x, y, height(x, y)))


def grass(v):
    """In large soft patches."""
    x, y = v[:, 0], v[:, 1]
    t = (.5 + .3 * np.sin(x * .11 + 1.7 * np.sin(y * .07)) + .2 * np.sin(y * .19 - x * .05))[:, None]
    return blend("grass", "leaf", .12) * (1 - t) + blend("grass_light", "#D3D27C", .15) * t


def level(name, middle, half, ground, side=6):
    """In small pieces, because haze is found at the corners of faces."""
    n, m = (np.round(2 * half / side)).astype(int)
    xs, ys = (np.linspace(-far, far, count + 1) + at for far, count, at in zip(half, (n, m), middle))
    return Kit(name).add([(x, y, ground) for y in ys for x in xs],
                         [(i, i + 1, i + n + 2, i + n + 1) for j in range(m)
                          for i in range(j * (n + 1), j * (n + 1) + n)], grass)


def meadow():
    """Under the whole town, and under its roads."""
    return level("meadow", MIDDLE, HALF, GROUND)


def lawn():
    """Within the ring of the street: as high as the pavement, which everything that stands there relies on."""
    return level("lawn", np.array((0, 21.465)), np.array((55.4, 15.365)), -.015)


def crop(column, row):
    ring = row // DEEP
    if ring > 2:
        return blend("#7FA85B", "#94B567", chance(column, row))            # pastures on the hills
    return rgb(CROPS[int(chance((column + ring * DEEP) // WIDE, ring) * len(CROPS))])[:3]


def hills():
    v = [place(c, r) for r in range(ROWS + 1) for c in range(COLUMNS)]
    cells = [(c, r) for r in range(ROWS) for c in range(COLUMNS)]
    corner = lambda c, r: r * COLUMNS + c % COLUMNS
    faces = [(corner(c, r), corner(c, r + 1), corner(c + 1, r + 1), corner(c + 1, r)) for c, r in cells]
    return Kit("hills").add(v, faces, [crop(c, r) for c, r in cells], smooth=80)


def leaves(k, at, r, colour, high=1.0):
    """A crown as seen from afar, sunny above."""
    a = np.arange(6) * math.pi / 3 + at[0]
    wave = 1 + .10 * np.sin(a * 2 + at[1]) + .06 * np.sin(a * 3)
    rings = [np.stack([at[0] + r * w * wave * np.cos(a), at[1] + r * w * wave * np.sin(a),
                       np.full(6, at[2] + r * high * z)], 1) for w, z in ((.62, -.62), (1, 0), (.58, .72))]
    k.loft(rings, [shade(colour, .80), colour, shade(colour, 1.15)], smooth=80)


def tree(k, at, size, seed):
    colour = blend(("#5E9A5B", "#4E8A55", "#79A852")[int(seed * 3)], "leaf_dark", seed * 7 % 1 * .4)
    k.tube([at - (0, 0, .3), at + (0, 0, 1.9 * size)], .15 * size, "wood_dark", 4)
    for turn, out, up, r in ((0, .1, 3.3, 1.45), (1, .95, 2.7, 1.0), (3.2, .9, 2.8, 1.05)):
        a = turn + seed * 6
        leaves(k, at + size * np.array((out * math.cos(a), out * math.sin(a), up)), r * size,
               shade(colour, 1 + .06 * turn))


def hedge(k, corners):
    """Along a line of the grid, with a tree now and then, though none beside the meadow."""
    path = np.array([place(c, r) + (0, 0, .45 + .25 * chance(c, r, 6)) for c, r in corners])
    k.tube(path, [.90 + .35 * chance(*q) for q in corners], "#5B8F50", 5)
    for c, r in corners[1:-1:2]:
        if r > 1 and chance(c, r, 2) < .40:
            tree(k, place(c, r), 1 + .5 * chance(c, r, 3), chance(c, r, 4))


def border(k, first, last):
    """The hedge that the meadow ends at.  It is seen from close by, so each bush has bulges of its own."""
    a, b = place(first, 0), place(last, 0)
    long, turn = math.dist(a, b), math.degrees(math.atan2(b[1] - a[1], b[0] - a[0]))
    profile = np.array(((.78, -.1), (.95, .55), (.86, 1.2), (.45, 1.62), (-.5, 1.62), (-.9, .4)))   # nobody sees its back
    swell = lambda x, row: np.abs(np.sin(x * 1.25 + row * 1.1 + .6 * np.sin(x * .37)))

    def tone(v):
        light = np.clip(v[:, 2] / 1.7, 0, 1) * .55 + .45 * swell(v[:, 0], np.round(v[:, 2] * 2.4))
        return rgb("#3F7A45")[:3] * (1 - light[:, None]) + rgb("#7DB45E")[:3] * light[:, None]

    rings = []
    for x in np.linspace(0, long, round(long / 1.1)):
        size = .84 + .20 * swell(x, np.round(profile[:, 1] * 2.4))
        rings.append(np.stack([np.full(len(profile), x), profile[:, 0] * size, profile[:, 1] * (size + .04)], 1))
    k.loft(rings, tone, (False, False), 89, T(*a) @ R("z", turn), closed=False)


def farm(k, column, row, turn):
    """A house that looks at the town, with its barn."""
    at = place(column, row)
    m = T(*at) @ R("z", math.degrees(math.atan2(at[1] - MIDDLE[1], at[0])) - 90 + turn)
    for x, y, wide, deep, wall, colour in ((0, 0, 11, 7, 3.6, "#F3E3C6"), (-11, 2, 9, 6.4, 3.0, "#B5664B")):
        k.box((wide, deep, wall + 1), (x, y, -1), colour, 0, m)
        k.poly([(-deep / 2 - .5, wall - .3), (deep / 2 + .5, wall - .3), (0, wall + 3.2)], wide + .8, "#B9644C",
               m @ T(x, y) @ R("z", 90))
    for x in (-3.4, 0, 3.4):
        k.quad(*[(x + a, -3.54, z) for a, z in ((-.75, 1), (.75, 1), (.75, 2.7), (-.75, 2.7))], GLASS, m=m)
    k.box((.9, .9, 2.2), (2.6, 0, 5.6), "#C4795C", 0, m)
    for x, y, size in ((8, 3, 1.7), (7.5, -3, 1.3), (-18, 1, 1.6)):
        tree(k, (m @ T(x, y))[:3, 3], size, chance(x, column))


def country(side):
    """Hedges, woods and farms on one side of the town, so that only what is in view is drawn."""
    k, wide = Kit("country"), COLUMNS // SIDES
    first = side * wide
    border(k, first, first + wide)
    for row in range(0, 4 * DEEP, DEEP):
        if row > 0:
            hedge(k, [(first + q / 2, row) for q in range(2 * wide + 1)])
        for c in range(first, first + wide):
            if (c + row) % WIDE == 0 and row < 3 * DEEP:
                hedge(k, [(c, row + q / 2) for q in range(2 * DEEP + 1)])
    for i in range(wide * 11):                                             # woods on the ridge
        x, y = first + i / 11, 9.3 + 4.4 * chance(i, side)
        if math.sin(x * .55) + math.sin(x * .21 + 1) + .9 * math.sin(y * 1.1 + x * .3) > .25:
            size = 2.9 + 1.6 * chance(i, side, 2)
            leaves(k, place(x, y) + (0, 0, size * .7), size, blend("#5C9158", "#3F7350", chance(i, side, 3)), 1.25)
    farm(k, first + 7 + 3 * (side % 2), 4.5, 20)
    if side % 2:
        farm(k, first + 18, 7.4, -25)
    return k


def flowers():
    """Cushions of clover with what blooms in them, three metres wide."""
    k = Kit("flowers")
    for i in range(11):
        a, r = i * 2.4, 1.4 * math.sqrt((i + .3) / 11)
        x, y, wide = r * math.cos(a), r * math.sin(a), .24 + .22 * chance(i)
        rings = [np.stack([x + wide * w * np.cos(q), y + wide * w * np.sin(q), 0 * q + wide * z], 1)
                 for q in [np.arange(8) * math.pi / 4 + a] for w, z in ((1, -.02), (.72, .11), (.32, .16))]
        k.loft(rings, [blend("grass", "grass_light", .5), blend("grass", "grass_light", .3 * chance(i, 1))], (False, True), 80)
        for q in range(6):
            b, out = q * 1.7 + i, wide * (.20 + .17 * q)
            k.lathe([(.050, .022), (.016, .040)], ("cream", "mustard", "cream", "coral", "lilac")[i % 5], 6,
                    (x + out * math.cos(b), y + out * math.sin(b), wide * .16 + .04 - .012 * q), caps=(False, True))
    return k


COUNTRY = {"country_%d" % i: (lambda i=i: country(i)) for i in range(SIDES)}
PIECES = dict(landscape=dict(meadow=meadow, lawn=lawn, hills=hills, flowers=flowers, **COUNTRY))
