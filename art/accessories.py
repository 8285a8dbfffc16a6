"""Shoes, hats, bags and the boxes they come in.  Dyed like the garments: "main" and "second"."""
import math
import numpy as np
import pattern
from kit import Kit, R, T, apply, ring, shade, sides

# A sole seen from above, heel first: how far along (-Y is the toe) and how wide.
SOLE = [(.094, .022), (.058, .034), (-.010, .036), (-.085, .044), (-.150, .036), (-.182, .013)]


def smooth(x, a, b):
    t = np.clip((x - a) / (b - a), 0, 1)
    return t * t * (3 - 2 * t)


def outline(grow=0.0, toe=1.0):
    half = [(w * (1 if y > -.1 else toe) + grow, y + grow * np.sign(y) * (abs(y) > .09)) for y, w in SOLE]
    return np.array([(-w, y) for w, y in half] + [(w, y) for w, y in half[::-1]])


def raised(flat, height):
    """An outline given a height: a number, or a function of how far along the shoe it is."""
    z = height(flat[:, 1]) if callable(height) else np.full(len(flat), float(height))
    return np.c_[flat, z]


# sole: its thickness; low, high: the rim at the toe's end and at the heel; mouth: where the opening starts;
# lift: how much the heel is raised; shaft: the height of a boot's leg.
SHOES = dict(
    sneakers=dict(sole=.026, low=.060, high=.082, mouth=-.045, laces=3, flash=True),
    convers=dict(sole=.024, low=.066, high=.135, mouth=-.020, laces=4, cap=True, badge=True),
    classic_shoes=dict(sole=.014, low=.050, high=.072, mouth=-.035, laces=2, block=.014, dark=True, toe=.92),
    babet=dict(sole=.007, low=.034, high=.048, mouth=-.118, bow=True, dark=True, toe=.95),
    heeled_shoes=dict(sole=.006, low=.034, high=.050, mouth=-.115, lift=.070, dark=True, toe=.72),
    boots=dict(sole=.020, low=.068, high=.090, mouth=-.035, shaft=.235, dark=True, block=.012),
    slippers=dict(sole=.022, low=0, high=0, mouth=0, sandal=True),
    panduf=dict(sole=.014, low=.062, high=.058, mouth=-.045, fur=True, toe=1.08))


def shoe(colour="main", sole="second", kind="sneakers"):
    """Left or right alike: heel at y=+.1, toe at y=-.18."""
    g, k = SHOES[dict(sneaker="sneakers", pump="babet").get(kind, kind)], Kit("shoe")
    lift, toe, dark = g.get("lift", 0), g.get("toe", 1), g.get("dark")
    under = (lambda y: lift * smooth(y, -.100, .045)) if lift else (lambda y: .006 * smooth(-y, .12, .185))
    t = g["sole"]
    bottom = shade(colour, .55) if dark else sole
    base = raised(outline(-.003, toe), lambda y: under(y) + t)
    rim = [] if dark or g.get("fur") else [raised(outline(.003, toe), lambda y: under(y) + t * .7)]
    k.loft([raised(outline(-.001, toe), under), *rim, base], bottom, (False, bool(g.get("sandal"))), 50)
    if lift:                                   # the arch shows from the side
        arch = raised(outline(-.001, toe), under)
        m = len(arch)
        k.add(arch, [(m - 1 - i, m - 2 - i, i + 1, i) for i in range(m // 2 - 1)], bottom)
    if g.get("block"):
        k.box((.050, .052, g["block"] + .002), (0, .058, -.001), bottom, 0)
    if lift:
        k.loft([ring(0, .076, 0, .011, .011, 5), ring(0, .072, lift + .002, .025, .024, 5)], bottom, (True, False))
    if g.get("sandal"):
        return _strap(k, t, colour)
    # The upper climbs from the toe to the ankle and turns in over the foot; what it leaves open is the mouth.
    start, low, high = g["mouth"], g["low"], g["high"]
    n = len(base)
    side = raised(outline(-.005, toe), lambda y: under(y) + t + (low - t) * .55)
    x, y = base[:, 0], base[:, 1]
    top = np.c_[x * (.58 + .22 * smooth(y, start, .06)), np.where(y < start, start + (y - start) * .10, y * .92),
                under(y) + low + (high - low) * smooth(y, start, .05)]
    colours = [[colour] * n, [colour] * n]
    if g.get("cap"):                           # rubber toe and tongue
        for i in (4, 5, 6):
            colours[0][i] = sole
        colours[1][5] = sole
    if g.get("flash"):
        colours[0][2] = colours[0][8] = sole
    rings = [base, side, top]
    if g.get("shaft"):
        h, o = g["shaft"], np.arctan2(y, x)
        rings[2:] = [np.stack([w * np.cos(o), c + d * np.sin(o), np.full(n, z)], 1)
                     for z, w, d, c in ((h * .45, .037, .050, .036), (h, .047, .058, .036))]
        colours.append([colour] * n)
    lip = rings[-1]
    heart = lip[:, 1].mean()
    inner = np.c_[lip[:, 0] * .84, heart + (lip[:, 1] - heart) * .86, lip[:, 2] - .006]
    if not g.get("shaft"):
        inner[:, 2] = np.minimum(under(inner[:, 1]) + t + .010, inner[:, 2])
    rings.append(inner)
    colours.append([shade(colour, .5)] * n)
    faces = [(i * n + j, i * n + (j + 1) % n, (i + 1) * n + (j + 1) % n, (i + 1) * n + j)
             for i in range(len(rings) - 1) for j in range(n)]
    v = np.concatenate(rings)
    last = len(v) - n
    insole = [(last + i, last + i + 1, last + n - 2 - i, last + n - 1 - i) for i in range(n // 2 - 1)]
    k.add(v, faces + insole, [c for band in colours for c in band] + [shade(colour, .62)] * len(insole), smooth=62)
    a, b = top[5:7].mean(0), side[5:7].mean(0)
    for i in range(g.get("laces", 0)):         # across the slope from the mouth down to the toe
        p, w = a + (b - a) * (.07 + .15 * i) + (0, 0, .005), .020 + .002 * i
        k.quad(p + (-w, -.005, -.002), p + (w, -.005, -.002), p + (w, .005, .001), p + (-w, .005, .001),
               shade(colour, .45) if dark or g.get("cap") else sole)
    if g.get("bow"):
        p = a + (0, -.004, .003)
        for s in (-1, 1):
            k.loft([[p + (s * .002, -.003, 0), p + (s * .002, .003, 0), p + (s * .002, 0, .004)],
                    [p + (s * .024, -.011, 0), p + (s * .024, .011, 0), p + (s * .024, 0, .011)]][::s], sole, smooth=60)
    if g.get("fur"):                           # a woolly collar round the mouth
        q = np.arange(8) * math.pi / 4
        loops = [np.stack([(.034 + d) * np.cos(q), .022 + (.064 + d) * np.sin(q), .062 + h + 0 * q], 1)
                 for d, h in ((.014, -.008), (0, .014), (-.014, -.008))]
        k.loft(loops, sole, (False, False), 90)
    return k


def _strap(k, t, colour):
    """One broad band over the foot, open at both ends."""
    a = np.linspace(0, math.pi, 7)
    arch = [np.stack([w * np.cos(a), np.full(7, y), t - .008 + h * np.sin(a) ** .7], 1)
            for y, w, h in ((-.118, .047, .046), (-.030, .042, .062), (-.030, .038, .056), (-.118, .043, .040),
                            (-.118, .047, .046))]
    return k.loft(arch[::-1], [shade(colour, .8), shade(colour, .6), shade(colour, .7), colour], (False, False), 60,
                  closed=False)


def pair(kind):
    k = Kit("pair")
    k.put(shoe(kind=kind), T(-.054, 0, 0) @ R("z", 3))
    return k.put(shoe(kind=kind), T(.056, .010, 0) @ R("z", -5))


# ------------------------------------------------------------------ hats
def oval(z, rx, ry, n=14, wave=0.0, turns=3, dip=0.0, y=0.0):
    n = sides(n, n // 2 + 1)
    r = ring(0, y, z, rx, ry, n)
    a = np.arange(n) * 2 * math.pi / n
    r[:, 2] += wave * np.cos(a * turns + .6) - dip * np.cos(a) ** 2
    return r


def hat(kind):
    """Sits on z=0, front towards -Y."""
    k = Kit("single")
    if kind == "brim":                         # felt, brim turned up at the sides, pinched crown with a dent
        under = [oval(.016, .100, .114), oval(.020, .168, .178, dip=-.018)]
        k.loft(under, shade("main", .72), (False, False))
        k.loft([oval(.020, .168, .178, dip=-.018), oval(.025, .168, .178, dip=-.018), oval(.020, .097, .111)], "main",
               (False, False), 75)
        k.loft([oval(.019, .098, .112), oval(.038, .0965, .110), oval(.039, .090, .104)], "second", (False, False))
        crown = [oval(.037, .095, .108), oval(.100, .086, .101), oval(.141, .070, .088, dip=.010),
                 oval(.118, .028, .058, dip=.0)]
        crown[2][:, 0] *= np.where(crown[2][:, 1] < -.02, .72, 1)
        k.loft(crown, ["main", "main", shade("main", .9)], (False, True), 60)
    elif kind == "beach":                      # wide floppy straw with a ribbon; a round crown would look like a bun
        straw = "main"
        k.loft([oval(.022, .100, .108, 16), oval(.020, .215, .215, 16, .012)], shade(straw, .72), (False, False))
        k.loft([oval(.020, .215, .215, 16, .012), oval(.024, .213, .213, 16, .012), oval(.030, .155, .158, 16, .005),
                oval(.026, .100, .108, 16)],
               [shade(straw, .85), shade(straw, 1.08), straw], (False, False), 75)
        k.loft([oval(.025, .100, .108, 16), oval(.043, .0975, .105, 16), oval(.044, .090, .098, 16)], "second",
               (False, False))
        k.loft([oval(.042, .096, .103, 16), oval(.108, .086, .093, 16), oval(.121, .074, .081, 16)],
               [straw, shade(straw, .9)], (False, True), 50)
    elif kind == "bucket":
        k.loft([oval(.016, .092, .100), oval(0, .140, .148)], shade("main", .6), (False, False))
        k.loft([oval(0, .140, .148), oval(.006, .141, .149), oval(.046, .101, .109)], ["second", shade("main", .92)],
               (False, False), 50)
        k.loft([oval(.046, .101, .109), oval(.060, .098, .106), oval(.112, .086, .094), oval(.121, .077, .085)],
               [shade("main", .86), "main", "main"], (False, True), 55)
    elif kind == "cap":
        k.loft([oval(0, .094, .104, 12), oval(.046, .093, .101, 12), oval(.086, .070, .077, 12),
                oval(.106, .026, .030, 12)], "main", (True, True), 80)
        a = np.linspace(math.pi * 1.10, math.pi * 1.90, 7)
        inner = np.stack([.092 * np.cos(a), .102 * np.sin(a), np.full(7, .012)], 1)
        outer = np.stack([.104 * np.cos(a), -.085 - .090 * abs(np.sin(a)) ** .8 * 1.05 + .030,
                          .010 - .010 * np.cos(a) ** 2], 1)
        k.loft([inner - (0, 0, .006), outer - (0, 0, .006), outer, inner],
               [shade("second", .7), shade("second", .8), "second"], (False, False), 60, closed=False)
        for j in (0, 6):
            end = [inner[j] - (0, 0, .006), outer[j] - (0, 0, .006), outer[j], inner[j]]
            k.add(end, [(3, 2, 1, 0) if j else (0, 1, 2, 3)], "second")
        k.ball(.010, (0, 0, .107), "second", 5, 2)
        girths = pattern.girths(k.parts[0]["v"])
        k.printed(lambda face: pattern.hat(face, girths))
    else:                                      # beanie: ribbed cuff, soft top, bobble
        k.loft([oval(0, .094, .102), oval(.006, .103, .111), oval(.042, .103, .111), oval(.047, .094, .102)],
               ["second", "second", shade("second", .8)], (True, False), 60)
        crown = [oval(.045, .095, .103), oval(.092, .087, .094), oval(.128, .056, .061), oval(.142, .018, .020)]
        k.loft(crown, "main", (False, True), 80)
        k.ball(.028, (0, .004, .158), "second", 7, 4)
    return k


# ------------------------------------------------------------------ bags and boxes
def handbag():
    k = Kit("single")
    body = [ring(0, 0, z, w, d, 8, 5, .5)
            for z, w, d in ((0, .128, .044), (.010, .140, .054), (.110, .134, .050), (.190, .112, .030))]
    k.loft(body, [shade("main", .8), "main", "main"], smooth=50)
    flap = [(-.108, -.034, .189), (.108, -.034, .189), (.122, -.055, .105), (.060, -.060, .078), (-.060, -.060, .078),
            (-.122, -.055, .105)]
    k.add(flap, [tuple(range(6))[::-1]], shade("main", .80), smooth=40)
    k.box((.034, .010, .028), (0, -.062, .078), "brass", .003)
    for y in (-.016, .016):
        k.tube([(-.070, y, .180), (-.056, y, .262), (0, y, .282), (.056, y, .262), (.070, y, .180)], .006, "second", 4)
    for s in (-1, 1):
        k.box((.020, .050, .014), (s * .070, 0, .184), "brass", 0)
    return k


def paper_bag(gape=0.0, w=.24, h=.30):
    """Half shut as it stands there, or held open for things to go in."""
    k, d = Kit("single"), .055
    rim, fold = .026 + .050 * gape, .034 * (1 - gape)
    def r(z, y, paper, fold=0):                # the sides fold inwards, from the corners below to their middle above
        side = math.hypot(fold, y)
        x, crease = w / 2 - paper * (side + fold) / y, w / 2 - fold - paper * side / y
        y -= paper
        return [(-x, -y, z), (x, -y, z), (crease, 0, z), (x, y, z), (-x, y, z), (-crease, 0, z)]
    walls = [t for i in range(6) for j in [(i + 1) % 6]
             for t in ([(i, j, 6 + i), (j, 6 + j, 6 + i)] if i in (2, 5) else [(i, j, 6 + j), (i, 6 + j, 6 + i)])]
    inside, outside = (r(paper, d, paper) + r(h, rim, paper, fold) for paper in (.003, 0))
    k.add(outside, walls, "main", smooth=20)
    k.add(inside, [t[::-1] for t in walls] + [tuple(range(6))], shade("main", .72), smooth=20)
    k.loft([outside[6:], inside[6:]], shade("main", 1.1), (False, False))
    for y in (-1, 1):
        at = y * (rim - .006)
        k.tube([(-.050, at, h - .03), (-.040, at, h + .070), (.040, at, h + .070), (.050, at, h - .03)], .004,
               "second", 4)
    low, high = (-(d + (rim - d) * t) - .0012 for t in (.30, .66))
    k.quad((-.055, low, h * .30), (.055, low, h * .30), (.055, high, h * .66), (-.055, high, h * .66), "second")
    k.printed(lambda face: pattern.bag(face, w / 2, (d, rim), h))
    k.parts[1]["uv"] = None                    # nobody paints the inside
    return k


def shoe_box():
    k = Kit("single")
    k.box((.20, .32, .100), (0, 0, 0), "main", .003)
    k.box((.210, .330, .034), (0, 0, .088), "second", .005)
    k.box((.075, .003, .040), (0, -.1605, .030), "cream", 0)
    k.box((.045, .004, .010), (0, -.1608, .045), shade("main", .6), 0)
    return k


def packet():
    """What a folded garment comes in: clear film, then the product's label, in a corner beside what is printed on it."""
    k = Kit("packet")
    k.box((.230, .256, .043), (0, 0, -.001), "white", .005, mat="glass")  # seen beside the cloth, it would be a halo
    since = len(k.parts)
    k.top(.046, .109, -.143, -.103, .0430, "main")
    return k.picture((.046, -.103, .043), (.063, 0, 0), (0, -.04, 0), since)


def hat_label(kind):
    """A hat's packaging is a clear sticker on its crown; the second part of the mesh is the product's label."""
    k, height = Kit("label"), dict(brim=.086, beach=.078, bucket=.082, cap=.044, beanie=.076)[kind]
    out, right, up = (apply(R("z", -45), way) for way in ((0, -1, 0), (1, 0, 0), (0, 0, 1)))
    triangles = [p["v"][[q[0], q[i], q[i + 1]]] for p in hat(kind).parts for q in p["f"] for i in range(1, len(q) - 1)]

    def above(x, z, gap):                      # the crown is round, so each corner finds its own place on it
        inside, reach = right * x + up * (height + z), 0
        for a, b, c in triangles:
            sides = np.stack([b - a, c - a, -out], 1)
            if abs(np.linalg.det(sides)) > 1e-9:
                s, t, far = np.linalg.solve(sides, inside - a)
                reach = max(reach, far if min(s, t, 1 - s - t) >= 0 else 0)
        return inside + out * (reach + gap)

    for half, tall, gap, colour, mat in ((.033, .022, .0012, "white", "glass"), (.029, .0185, .0024, "main", "solid")):
        across, rows = np.linspace(-half, half, 7), np.linspace(-tall, tall, 4)
        grid = [above(x, z, gap) for z in rows for x in across]
        k.add(grid, [(i, i + 1, i + 8, i + 7) for j in range(3) for i in range(j * 7, j * 7 + 6)], colour, mat, 80)
    return k.picture(up * (height + .0185) - right * .029, right * .058, up * -.037, 1)


def packet_box():
    """A shoe box without its lid: the paper inside, then the card."""
    k = Kit("packet_box")
    k.box((.180, .300, .012), (0, 0, .004), "white", 0, mat="shell")
    for s in (-1, 1):
        k.box((.006, .320, .100), (s * .097, 0, 0), "main", 0)
        k.box((.188, .006, .100), (0, s * .157, 0), "main", 0)
    k.box((.188, .308, .003), (0, 0, 0), shade("main", .8), 0)
    return k


def packet_lid():
    """Hinged at the back; it belongs at y = .165, z = .122."""
    k = Kit("packet_lid")
    k.box((.210, .330, .034), (0, -.165, -.034), "cream", .005)
    since = len(k.parts)
    k.top(-.055, .055, -.235, -.095, .0008, "main")
    return k.picture((.055, -.095, .0008), (0, -.14, 0), (-.11, 0, 0), since)    # upright when seen from a long side


BAGS = dict(paper_bag={}, paper_bag_small=dict(w=.18, h=.24), paper_bag_wide=dict(w=.32, h=.26))
ACCESSORIES = dict(handbag=handbag, shoe_box=shoe_box,
                   **{name: (lambda size=size: paper_bag(**size)) for name, size in BAGS.items()})
HATS = ("brim", "bucket", "cap", "beanie", "beach")
