"""The street outside: houses, trees, the road in pieces, and the delivery van.  Houses look at -Y, like everything."""
import math
import numpy as np
import kit
from furniture import shop_mark
from kit import Kit, T, R, blend, rgb, shade


ROAD = "#74727A"


def tarmac(k, w=4.0, wide=7.0):
    edge = wide / 2 - .35
    k.top(-w / 2, w / 2, -edge, edge, 0, ROAD)
    for y0, y1 in ((-wide / 2, -edge), (edge, wide / 2)):              # gutters are a little darker
        k.top(-w / 2, w / 2, y0, y1, 0, "#67646C")
    return k


def road():
    """Runs along X; with one dash in the middle.  The kerbs stand on both sides of it."""
    return tarmac(Kit("road")).top(-.9, .9, -.07, .07, .006, "trim")


def crossing(wide=7.0):
    """A road piece with a zebra crossing."""
    k = tarmac(Kit("crossing"), wide=wide)
    n = 7
    for i in range(n):
        y = (i - (n - 1) / 2) * wide / n
        k.top(-1.3, 1.3, y - .25, y + .25, .006, "trim")
    return k


def pavement(w=4.0, d=2.6, high=.12):
    """Slabs, with the kerb on the -Y side; its top is at z=0, so that doors open without a step."""
    k, n = Kit("pavement"), 4
    lap = .01                                  # over the next piece, or grass shines through between them
    k.top(-w / 2 - lap, w / 2 + lap, -d / 2, d / 2, -.006, "#8A7D70")
    for i in range(n):
        for j in range(2):
            x, y, g = -w / 2 + i * w / n, -d / 2 + .2 + j * (d - .2) / 2, .008
            c = blend("#A99E90", "#9C9082", (i * 3 + j * 2) % 4 / 3)
            k.top(x + g, x + w / n - g, y + g, y + (d - .2) / 2 - g, 0, c)
    low = -high - .05                          # behind it, where the meadow begins
    k.quad((-w / 2 - lap, d / 2, -.006), (w / 2 + lap, d / 2, -.006), (w / 2 + lap, d / 2, low),
           (-w / 2 - lap, d / 2, low), "#B9AE9F")
    y = -d / 2
    kerb = [(y, -high - .03), (y, -.02), (y + .02, 0), (y + .18, 0), (y + .19, -.006)]
    return k.loft([[(x, a, b) for a, b in kerb] for x in (w / 2 + lap, -w / 2 - lap)], "#B9AE9F",
                  (False, False), 50, closed=False)


GLASS, DARK_GLASS = "#94BBC4", "#7FA9B5"
# wide, high, wall, trim, floors' windows, kind of roof
HOUSES = ((5.0, 7.2, "#E9B98F", "trim", 2, "cornice"), (4.6, 8.4, "#F0DDBB", "#C98772", 3, "gable"),
          (5.4, 6.8, "#C98772", "cream", 3, "hip"), (5.0, 8.8, "#A9C3B4", "trim", 2, "cornice"))


PANE, SHINE = -.074, -.084                     # in front of the frame, thinner from afar, where closer faces flicker


def pane(k, x, z, w, h, frame, glass=GLASS, box=False):
    """A window: frame, glass with a pale streak, sill, and maybe flowers."""
    k.box((w + .18, kit.sides(.10, .07), h + .18), (x, -.02, z - .09), frame, .02)
    k.front(x - w / 2, x + w / 2, z, z + h, PANE, glass)
    k.quad((x - w * .34, SHINE, z), (x - w * .12, SHINE, z), (x + w * .26, SHINE, z + h), (x + w * .04, SHINE, z + h),
           blend(glass, "white", .35))
    k.box((.045, .03, h), (x, SHINE, z), frame, 0)
    k.box((w + .30, .20, .07), (x, -.06, z - .13), "trim", 0)
    if box:
        k.box((w + .10, .20, .17), (x, -.17, z - .08), "wood", 0)
        for i in range(4):
            k.ball(.10, (x + (i - 1.5) * w * .28, -.17, z + .13), ("leaf", "coral", "leaf_dark", "mustard")[i], 5, 3)


def house(i):
    w, h, wall, frame, columns, roof = HOUSES[i]
    k = Kit("house")
    k.box((w, 3.0, h), (0, 1.5, 0), wall, .04)
    # Closes the joint to the next house, whose own lies a little before or behind it.
    k.box((w + .6, 2.8, 6.4), (0, 1.49 + i % 2 * .03, 0), shade(wall, .8), 0)
    k.box((w + .06, .10, .40), (0, -.005, 0), shade(wall, .72), .02)
    # the shop below: window, door, board and awning
    side = 1 if i % 2 else -1
    k.box((w * .62, kit.sides(.14, .11), 2.05), (-side * w * .14, 0, .45), frame, .03)
    k.quad(*[(-side * w * .14 + x * w * .29, PANE, z) for x, z in ((-1, .55), (1, .55), (1, 2.40), (-1, 2.40))],
           DARK_GLASS)
    k.quad(*[(-side * w * .14 + x * w * .29, SHINE, z) for x, z in ((-.7, .55), (-.4, .55), (.2, 2.40), (-.1, 2.40))],
           blend(DARK_GLASS, "white", .3))
    k.box((1.0, kit.sides(.14, .13), 2.45), (side * w * .34, 0, 0), shade("accent" if i != 3 else "brick", .9), .03)
    k.quad(*[(side * w * .34 + x, SHINE, z) for x, z in ((-.33, 1.0), (.33, 1.0), (.33, 2.2), (-.33, 2.2))], GLASS)
    k.box((.05, .08, .16), (side * (w * .34 - .40), -.08, .98), "brass", 0)
    n = 8
    s = w * .92 / n
    for j in range(n):
        x, c = (j - n / 2) * s, ("main", "second")[j % 2]
        p = [(x, -.06, 3.02), (x, -.98, 2.62), (x, -.98, 2.46), (x + s / 2, -.98, 2.40), (x + s, -.98, 2.46),
             (x + s, -.98, 2.62), (x + s, -.06, 3.02)]
        k.add(p, [(0, 1, 5, 6), (1, 2, 3, 4, 5)], c, smooth=20)
        k.add([(a, b, z - .012) for a, b, z in p], [(6, 5, 1, 0)], shade(c, .6))
        k.add([(a, b + .008, z) for a, b, z in p], [(5, 4, 3, 2, 1)], shade(c, .6))
    k.box((w * .92, .08, .12), (0, -.04, 3.00), frame, 0)
    z, row = 3.55, 0
    while z + 1.35 < h - .2:
        for j in range(columns):
            pane(k, (j - (columns - 1) / 2) * w / columns * .88, z + .1, w / columns * .50, 1.15, frame,
                 box=(j + row + i) % 3 == 0)
        z, row = z + 1.95, row + 1
    if roof == "cornice":
        k.box((w + .12, .36, .14), (0, .02, h - .34), "trim", .03)
        k.box((w + .22, .46, .20), (0, .02, h - .20), "trim", .04)
    else:
        top = 1.5 if roof == "gable" else .9
        a, b = w / 2 + .15, (0 if roof == "gable" else w * .28)
        y0, y1 = -.22, 3.1
        mid = 0 if roof == "hip" else 1
        front = y0 if mid else y0 + .9
        v = [(-a, y0, h - .02), (a, y0, h - .02), (a, y1, h - .02), (-a, y1, h - .02), (-b, front, h + top),
             (b or .001, front, h + top), (b or .001, y1, h + top), (-b, y1, h + top)]
        tile = "#B9644C" if i == 2 else "#8E5A48"
        k.add(v, [(0, 1, 5, 4), (1, 2, 6, 5), (3, 0, 4, 7), (2, 3, 7, 6), (3, 2, 1, 0)],
              [wall if mid else tile, tile, tile, tile, shade(tile, .6)], smooth=20)
        if not mid:
            k.add(v[4:], [(0, 1, 2, 3)], shade(tile, .8))
        if mid:                                # a round window under the gable
            k.lathe([(.30, 0), (.30, .05), (.24, .05)], frame, 10, m=T(0, y0, h + .48) @ R("x", 90),
                    caps=(False, False))
            k.lathe([(.24, .04), (.02, .04)], GLASS, 10, m=T(0, y0, h + .48) @ R("x", 90), caps=(False, True))
    return k


def tree():
    k = Kit("tree")
    k.tube([(0, 0, 0), (.04, .02, 1.2), (0, 0, 2.5)], [.14, .095, .07], "wood_dark", 7)
    # Grows out of the trunk, with rings near it that keep the shade of the fork from running up the whole branch.
    k.tube([(.02, .01, 1.46), (.09, .025, 1.68), (.17, .04, 1.86), (.30, .07, 2.07), (.45, .10, 2.25)],
           [.070, .066, .052, .044, .035], "wood_dark", 8)
    for x, y, z, r, c in ((0, 0, 2.95, 1.00, "leaf"), (.62, .15, 2.55, .68, "leaf_dark"),
                          (-.62, -.15, 2.62, .70, "#79AE62"), (.10, -.50, 2.45, .60, "#6FA659"),
                          (.05, .05, 3.75, .66, "#8FBF6E")):
        k.ball(r, (x, y, z), c, 9, 5, squash=(1, 1, .88))
    k.box((1.0, 1.0, .03), (0, 0, -.01), "soil", 0)
    return k


def street_lamp():
    k = Kit("street_lamp")
    k.lathe([(.13, 0), (.12, .12), (.06, .22), (.042, .40), (.036, 2.95), (.055, 3.00), (.055, 3.05)], "accent", 8,
            smooth=40)
    k.lathe([(.075, 3.05), (.125, 3.38)], "glow", 6, mat="glow", caps=(False, False))
    k.lathe([(.175, 3.36), (.165, 3.42), (.050, 3.56), (.018, 3.66)], "accent", 8, smooth=40)
    return k


def bench():
    k = Kit("bench")
    for s in (-1, 1):
        k.tube([(s * .62, -.22, 0), (s * .62, -.20, .42), (s * .62, .20, .42), (s * .62, .28, .88)], .022, "ink", 5)
        k.tube([(s * .62, .20, .42), (s * .62, .26, 0)], .022, "ink", 5)
    for i in range(4):
        k.box((1.50, .095, .035), (0, -.17 + i * .112, .435), ("wood", "wood_light")[i % 2], .008)
    for i in range(3):
        k.box((1.50, .030, .095), (0, .215 + i * .024, .53 + i * .12), ("wood_light", "wood")[i % 2], .008, m=None)
    return k


def planter(w=1.5):
    """A wooden trough full of flowers, for under a shop window."""
    k = Kit("planter")
    k.box((w, .34, .34), (0, 0, .03), "wood", .012)
    for z in (.13, .24):                       # the gaps between its boards
        k.front(-w / 2 + .01, w / 2 - .01, z, z + .010, -.1712, "wood_dark")
    for s in (-1, 1):
        k.box((.07, .36, .40), (s * (w / 2 - .03), 0, 0), "wood_dark", .008)
    k.top(-w / 2 + .05, w / 2 - .05, -.14, .14, .372, "soil")
    flowers = ("coral", "mustard", "rose", "cream", "coral", "lilac", "mustard")
    for i, colour in enumerate(flowers):
        x, y = (i - 3) * w * .135, (.05, -.06)[i % 2]
        k.ball(.13, (x, y, .42), ("leaf", "leaf_dark")[i % 2], 7, 3, squash=(1, .9, .75))
        for j in range(2):
            a = i * 1.7 + j * 2.1
            k.ball(.042, (x + .07 * math.cos(a), y + .06 * math.sin(a), .50 + .015 * j), colour, 5, 3, squash=(1, 1, .7))
    return k


def pavement_sign():
    """Folded like an A, the shop's mark on both sides."""
    k = Kit("pavement_sign")
    for turn in (0, 180):
        m = R("z", turn) @ T(0, -.19, 0) @ R("x", -12)
        k.box((.54, .03, .92), (0, 0, 0), "wood", .008, m=m)
        k.quad((-.22, -.0165, .14), (.22, -.0165, .14), (.22, -.0165, .87), (-.22, -.0165, .87), "accent", m=m)
        shop_mark(k, (0, -.0180, .47), 2.5, "cream", m=m)
        for i, x in enumerate((.28, .18)):
            k.quad(*[(a, -.0180, b) for a, b in ((-x / 2, .34 - i * .08), (x / 2, .34 - i * .08),
                                                 (x / 2, .37 - i * .08), (-x / 2, .37 - i * .08))],
                   ("mustard", "cream")[i], m=m)
    return k


def bunting(long=12.15, rise=2.0, sag=.55, n=32):
    """Pennants on a cord, from a house at the origin towards -Y and up to the one across the street."""
    k = Kit("bunting")

    def at(t):
        return np.array((0, -long * t, rise * t - 4 * sag * t * (1 - t)))
    k.tube([at(t) for t in np.linspace(0, 1, n // 2)], .008, "cream", 3)
    for i in range(n):
        a, b = at((i + .12) / n), at((i + .88) / n)
        tip = (a + b) / 2 - (0, 0, .30)
        v = [a, b, tip]
        colour = ("coral", "cream", "accent_light", "mustard", "rose")[i % 5]
        k.add(v, [(0, 1, 2)], colour).add(v, [(2, 1, 0)], colour)
    return k


def sky(r=82):
    """Seen from the inside: deep above, warm towards the roofs, with a few clouds that the sun lights."""
    k, n = Kit("sky"), 20
    rows = ((-.06, "#FFF1DA"), (.02, "#FFF1DA"), (.11, "#EDF5F3"), (.26, "#C4E8FA"), (.50, "#A0DAFA"), (.80, "#8ACFF8"),
            (.99, "#84CBF6"))

    def tone(v):
        heights = [h for h, _ in rows]
        colours = np.array([rgb(c) for _, c in rows])
        return np.stack([np.interp(v[:, 2] / r, heights, colours[:, i]) for i in range(3)], 1)
    rings = []
    for h, _ in rows:
        a = np.arange(n) * 2 * math.pi / n
        w = r * math.sqrt(1 - h * h)
        rings.append(np.stack([w * np.cos(a), -w * np.sin(a), np.full(n, r * h)], 1))
    k.loft(rings, tone, (False, True), 80, mat="glow")
    for turn, height, size in ((8, 21, 1.1), (52, 30, .8), (95, 19, 1.2), (140, 27, .9), (178, 22, 1.0), (222, 31, 1.0),
                               (263, 20, 1.2), (312, 26, .9)):
        m = R("z", turn) @ T(0, -66, height)
        for x, z, w in ((0, .9, 3.6), (-4.6, 0, 2.6), (4.4, .2, 2.9)):
            k.ball(w * size, (x * size, 0, z * size), "#FAFAFD", 9, 4, m, "shell", (1.5, .5, .62))
    return k


def billboard(w=3.2, h=1.7):
    """Its second part carries one of the two pictures that lie above each other: the upper half at first."""
    k, z = Kit("billboard"), 1.9
    for s in (-1, 1):
        k.tube([(s * w * .36, .08, 0), (s * w * .36, .08, z + h * .8)], .055, "metal", 7)
    k.box((w, .10, h), (0, 0, z), "accent", .025)
    n = len(k.parts)
    x, y = w / 2 - .09, -.0515
    k.front(-x, x, z + .09, z + h - .09, y, "#F7E3B8", "shell")
    k.picture((-x, 0, z + h - .09), (2 * x, 0, 0), (0, 0, .36 - 2 * h), n)
    for s in (-1, 1):
        k.tube([(s * .8, 0, z + h), (s * .8, -.34, z + h + .16)], .016, "metal", 4)
        k.box((.24, .10, .06), (s * .8, -.36, z + h + .12), "metal", 0)
    return k


def wheel(r=.38, w=.24):
    """Turns about the x axis; a cross on the hub lets it be seen."""
    k = Kit("wheel")
    k.lathe([(r * .86, -w / 2), (r, -w / 2 + .04), (r, w / 2 - .04), (r * .86, w / 2)], "ink", 16, m=R("x", 90))
    for s in (-1, 1):
        k.lathe([(r * .55, 0), (r * .50, .012), (r * .2, .012)], "trim", 12, m=T(0, s * w / 2, 0) @ R("x", -90 * s))
        for size in ((r * .9, .012, .035), (.035, .012, r * .9)):
            k.box(size, (0, s * (w / 2 + .012), -size[2] / 2), "metal", .003)
    return Kit("wheel").put(k, R("z", 90))


def truck(colour="accent", cargo="trim"):
    """Delivery van, 5.1 m long, without its wheels."""
    k = Kit("truck")
    k.box((4.9, 1.80, .16), (.05, 0, .46), "ink", .03)
    k.box((3.15, 2.06, 2.10), (.98, 0, .62), cargo, .07)
    k.box((3.17, 2.08, .34), (.98, 0, .80), colour, .075)
    prof = [(-2.55, .50), (-.66, .50), (-.66, 2.22), (-1.50, 2.22), (-1.98, 1.42), (-2.50, 1.28)]   # cab side outline
    hw, b = .96, .08
    cx, cz = -1.5, 1.3
    rings = []
    for y, g in ((-hw, b), (-hw + b, 0), (hw - b, 0), (hw, b)):
        rings.append([(x + (g if x < cx else -g), y, z + (g if z < cz - .2 else -g)) for x, z in prof])
    k.loft(np.array(rings[::-1], float), colour, smooth=35)
    glass = "#9CC7D4"
    for s in (-1, 1):                          # side windows sit just proud of the door
        w = [(-1.83, 1.46), (-.88, 1.46), (-.88, 2.05), (-1.50, 2.05)]
        v = [(x, s * (hw + .004), z) for x, z in w]
        k.add(v, [(0, 1, 2, 3)] if s < 0 else [(3, 2, 1, 0)], glass)
        k.box((.14, .02, .04), (-.86, s * (hw + .005), 1.25), "trim", .008)
        k.box((.09, .07, .20), (-1.92, s * (hw + .09), 1.48), "ink", .02)
        a = np.linspace(0, math.pi, 11)        # wheel arch
        arch = np.stack([-1.72 + .47 * np.cos(a), 0 * a + s * (hw + .003), .50 + .42 * np.sin(a)], 1)
        k.add(arch, [tuple(range(11)) if s < 0 else tuple(range(11))[::-1]], shade(colour, .45))
        shop_mark(k, (0, 0, 0), 8.5, "coral", m=T(1.0, s * 1.034, 1.38) @ R("z", 0 if s < 0 else 180))
    a, c = np.array((-1.53, 0, 2.14)), np.array((-1.94, 0, 1.47))            # windscreen
    o = np.array((-.010, 0, .006))
    v = [c + o + (0, .80, 0), c + o + (0, -.80, 0), a + o + (0, -.74, 0), a + o + (0, .74, 0)]
    k.add(v, [(0, 1, 2, 3)], glass)
    k.box((.10, 1.98, .22), (-2.56, 0, .44), "metal", .03)
    k.box((.04, 1.00, .16), (-2.545, 0, .90), "ink", .01)
    for s in (-1, 1):
        k.box((.05, .24, .16), (-2.53, s * .72, .92), "#FFF3D0", .02, mat="glow")
    return Kit("truck").put(k, R("z", 90))      # drawn driving towards -X


FRONTS = {"house_%d" % i: (lambda i=i: house(i)) for i in range(len(HOUSES))}
PIECES = dict(
    street=dict(road=road, crossing=crossing, pavement=pavement, tree=tree, street_lamp=street_lamp, bench=bench,
                planter=planter, pavement_sign=pavement_sign, bunting=bunting, sky=sky, **FRONTS),
    truck=dict(truck=truck, wheel=wheel), billboard=dict(billboard=billboard))
