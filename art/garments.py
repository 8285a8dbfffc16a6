"""Clothes as a shop shows them: `folded` on a shelf and `hung` on a rail.

A garment's front is drawn once, as panels in metres (x to the viewer's right, y down from the neck or the waist), and
then laid on whichever body carries it.  Everything is dyed: "main" and "second" are colours the game chooses.
"""
import math
import numpy as np
import pattern
from kit import Kit, R, S, T, shade

W, D, H = .25, .31, .034                       # a folded garment
NECK, WAIST = -.078, -.090                     # where a garment starts below the hook of its hanger
DARK, LOW, HIGH = (shade("main", k) for k in (.55, .80, 1.16))
BAND = shade("second", .86)


# ------------------------------------------------------------------ panels: (outline, colour, rise)
def rect(x, y, w, h, colour, rise=0.0):
    """Centred on x, starting at y."""
    return [(x - w / 2, y), (x + w / 2, y), (x + w / 2, y + h), (x - w / 2, y + h)], colour, rise


def row(n, x, y, dx, dy, w, h, colour, rise=.0):
    return [rect(x + dx * i, y + dy * i, w, h, colour, rise) for i in range(n)]


def round_neck(w=.062, drop=.042, rib=LOW, thick=.013, sides=6):
    """The far side of the collar shows through the opening; a ribbed band runs round it."""
    a = np.linspace(0, math.pi, sides + 1)
    inner = np.stack([-w * np.cos(a), drop * np.sin(a)], 1)
    outer = np.stack([-(w + thick) * np.cos(a), (drop + thick) * np.sin(a)], 1)
    out = [(inner[::-1].tolist(), DARK, 0)]
    return out + [([inner[i], inner[i + 1], outer[i + 1], outer[i]], rib, .0025) for i in range(sides)]


def collar(colour=HIGH, reach=.070, spread=.082, low=.0):
    """Two turned-down flaps."""
    flap = [(.004, .012 + low), (.030, -.004), (spread, .012), (spread * .72, reach), (.040, reach * .92)]
    return [(flap, colour, .006), ([(-x, y) for x, y in flap[::-1]], colour, .006)]


def lapels(colour, inside, length=.20):
    """A jacket worn open at the top: the lining in between, long flaps on both sides."""
    out = [([(-.040, 0), (.040, 0), (.004, length), (-.004, length)], inside, 0)]
    flap = [(.004, length), (.034, -.004), (.078, .014), (.066, .090), (.052, .092)]
    return out + [(flap, colour, .006), ([(-x, y) for x, y in flap[::-1]], colour, .006)]


def buttons(n, y, gap, colour, x=0.0, size=.013):
    return row(n, x, y, 0, gap, size, size, colour, .0029)


def waistband(w, h=.030, colour=LOW):
    return [rect(0, 0, w, h, colour, .001)]


# ------------------------------------------------------------------ laying panels on a surface
def clip(points, keep, limit, axis):
    """The part of a convex outline on the side `keep` (+1 above, -1 below) of a limit."""
    out = []
    for i, a in enumerate(points):
        b = points[(i + 1) % len(points)]
        p, q = (a[axis] - limit) * keep, (b[axis] - limit) * keep
        if p >= 0:
            out.append(tuple(a))
        if p * q < 0:
            t = p / (p - q)
            out.append(tuple(np.array(a) + (np.array(b) - a) * t))
    return out


def lay(k, panels, surface, cuts=(), limits=None):
    """surface(x, y, lift) -> point.  Panels are cut where the surface bends, or they would sink into it."""
    for outline, colour, rise in panels:
        if limits:
            for keep, limit, axis in limits:
                outline = clip(outline, keep, limit, axis)
        if len(outline) < 3:
            continue
        heart, ys = np.mean(outline, 0), [y for _, y in outline]
        small = rise >= .003 and max(ys) - min(ys) < .15
        edges = [min(ys) - 1, max(ys) + 1] if small else [min(ys) - 1] + [c for c in cuts if min(ys) +
                                                                          .004 < c < max(ys) - .004] + [max(ys) + 1]
        for lo, hi in zip(edges, edges[1:]):
            p = clip(clip(outline, 1, lo, 1), -1, hi, 1)
            if len(p) < 3:
                continue
            area = sum(a[0] * b[1] - b[0] * a[1] for a, b in zip(p, p[1:] + p[:1]))
            p = p if area < 0 else p[::-1]
            n = len(p)
            top = [surface(x, y, .0015 + rise) for x, y in p]
            if rise < .003:
                k.add(top, [tuple(range(n))], colour, smooth=60)
                continue
            top = [surface(*(heart + (np.array(q) - heart) * (1 - .003 / max(np.linalg.norm(q - heart), .01))),
                           .0015 + rise) for q in p]
            foot = [surface(x, y, -.001) for x, y in p]
            k.add(top + foot, [tuple(range(n))] + [(n + i, n + (i + 1) % n, (i + 1) % n, i) for i in range(n)], colour,
                  smooth=70)


# ------------------------------------------------------------------ folded
def pad(k, w=W, d=D, h=H, colour="main", at=(0, 0, 0), layers=2, fold=None):
    """Layers of cloth: edges at the back and the sides, one soft roll at the front."""
    r, rings, cols = .016, [], []
    n = layers * 2
    for i in range(n + 1):
        z = h * i / n
        side = (.009 if i in (0, n) else 0 if i % 2 else .007)
        front = .012 * abs(2 * i / n - 1) ** 2.2
        x, back, y = w / 2 - side, d / 2 - side, -d / 2 + front
        rings.append([(x, y + r, z), (x, back - r, z), (x - r, back, z), (r - x, back, z), (-x, back - r, z),
                      (-x, y + r, z), (r - x, y, z), (x - r, y, z)])
        cols.append(shade(colour if not fold or i >= n - 2 else fold, .86 if i < n / 2 else 1))
    k.loft(np.array(rings, float) + at, cols[:-1] if n > 1 else cols, smooth=66)


def folded_far(kind):
    """Plain blocks: the cloth, or a card and what lies on it."""
    k = Kit("folded_far")
    if kind not in ON_CARDS:
        return on_top(k.box((W - .006, D - .006, H), colour="main", bevel=0))
    paper, things = ON_CARDS[kind]
    k.box((W, D, .007), (0, 0, 0), paper, 0)
    for x, y, w, d, colour in things:
        k.box((w, d, .026), (x, y, .006), colour, 0)
    return k


def on_top(k):
    return k.printed(lambda face: pattern.folded(face, W, D))


def folded(kind):
    g, k = GARMENTS[kind], Kit("folded")
    if "card" in g:
        g["card"](k)
    else:
        pad(k, layers=g.get("layers", 2), fold=g.get("under"))
        lay(k, g["front"](), lambda x, y, lift: (x, D / 2 - .012 - y, H + lift),
            limits=[(1, .008 - W / 2, 0), (-1, W / 2 - .008, 0), (-1, D - .026, 1)])
        on_top(k)
    return k


# ------------------------------------------------------------------ hung
def hook(k):
    k.tube([(-.014, 0, .002), (0, 0, .020), (.014, 0, -.004), (0, 0, -.066)], .003, "metal", 3)


def hanger(k, w=.125):
    hook(k)
    k.tube([(-w, 0, -.124), (0, 0, -.066), (w, 0, -.124)], .009, "wood_dark", 3)


def clips(k, w=.12):
    hook(k)
    k.tube([(-w - .02, 0, -.066), (w + .02, 0, -.066)], .006, "wood_dark", 4)
    for s in (-1, 1):
        k.box((.020, .040, .034), (s * w, 0, -.098), "metal", 0)


def section(z, w, t, wave=0.0, x=0.0):
    """Flat in front so that panels lie well; `wave` pushes folds into a loose hem."""
    p = [(1, 0), (.62, 1), (0, 1), (-.62, 1), (-1, 0), (-.62, -1), (0, -1), (.62, -1)]
    return [(x + a * w, b * t + wave * (0, 1, -1, 1, 0, -1, 1, -1)[i], z) for i, (a, b) in enumerate(p)]


def front_of(rows, x, z):
    """Where the front of a body made of these sections is."""
    at = [np.interp(x / w, (-1, -.62, 0, .62, 1), (0, -t - wave, wave - t, -t - wave, 0)) for _, w, t, wave in rows]
    return np.interp(z, [r[0] for r in rows], at)


def sleeve(k, s, steps, cuff, stripe=None):
    """steps: (x, z, half width) from the shoulder down; the cuff takes the last band, a stripe the outer side."""
    rings = []
    for x, z, w in steps:
        a = (np.arange(6) + .5) * math.pi / 3
        slope = (.75, .35)[len(rings)] if len(rings) < 2 else 0        # the shoulder falls away from the neck
        rings.append(np.stack([s * x + w * 1.12 * np.cos(a), -.004 + .030 * np.sin(a) * min(1, w / .04),
                               z - s * slope * w * np.cos(a)], 1))
    k.loft(rings[::-1], [cuff] + ["main"] * (len(steps) - 2), smooth=75)
    if stripe:
        for band in range(len(steps) - 1):
            k.repaint(band * 6 + (5 if s > 0 else 2), stripe)


SLEEVES = dict(
    short=[(.168, -.142, .036), (.200, -.200, .050), (.238, -.285, .052), (.243, -.310, .050)],
    long=[(.168, -.142, .036), (.205, -.215, .050), (.254, -.610, .037), (.258, -.665, .038)],
    thick=[(.168, -.142, .040), (.210, -.220, .058), (.263, -.620, .047), (.268, -.690, .047)])

# Rows are (height, half width, half depth, fold), hem first.
SHIRT = [(-.745, .204, .030, .011), (-.52, .196, .029, .006), (-.30, .200, .030, 0), (-.160, .190, .030, 0),
         (-.112, .125, .026, 0), (NECK, .070, .018, 0)]
KNIT = [(-.700, .180, .032, .003), (-.655, .202, .040, .007), (-.30, .206, .039, 0), (-.160, .192, .036, 0),
        (-.112, .128, .030, 0), (NECK, .070, .020, 0)]
COAT = [(-1.06, .250, .046, .016), (-.65, .214, .040, .007), (-.32, .210, .040, 0), (-.160, .196, .038, 0),
        (-.110, .132, .034, 0), (NECK, .074, .022, 0)]
DRESS = [(-1.09, .290, .045, .022), (-.80, .225, .036, .014), (-.50, .140, .026, 0), (-.465, .138, .026, 0),
         (-.30, .164, .030, 0), (-.145, .160, .028, 0), (-.100, .100, .022, 0)]
GOWN = [(-1.04, .255, .040, .020), (-.62, .205, .034, .010), (-.335, .168, .030, 0), (-.300, .165, .031, 0),
        (-.165, .150, .028, 0), (-.150, .146, .026, 0)]
SWIM = [(-.600, .030, .012, 0), (-.520, .090, .020, 0), (-.445, .155, .026, 0), (-.340, .128, .026, 0),
        (-.285, .128, .028, 0), (-.225, .146, .032, 0), (-.165, .120, .026, 0)]
SKIRT = [(-.620, .250, .042, .020), (-.350, .200, .036, .014), (WAIST - .036, .142, .024, 0), (WAIST, .138, .022, 0)]
BRIEFS = [(-.270, .042, .010, 0), (-.225, .085, .016, 0), (-.160, .158, .022, 0), (WAIST - .028, .165, .022, 0),
          (WAIST, .160, .020, 0)]


def trousers(k, length, waist, leg, cuff="main", band=LOW, thick=.028, top=WAIST, hip=.18, flare=1.10, peeping=False):
    """Waistband and seat in one skin with two legs; the legs are cut from the seat's own ring.
    Only the legs of a `peeping` pair show, below the jacket it is sold with."""
    v = [section(top - hip, waist * flare, thick), section(top - .034, waist * 1.02, thick * .9),
         section(top, waist, thick * .8)]
    f, c = [], []
    for i, colour in ((0, "main"), (1, band)):
        f += [(i * 8 + j, i * 8 + (j + 1) % 8, i * 8 + 8 + (j + 1) % 8, i * 8 + 8 + j) for j in range(8)]
        c += [colour] * 8
    f.append(tuple(range(16, 24)))
    c.append(shade(band, .7))
    if peeping:
        f, c = f[:8], c[:8]
    v = [p for r in v for p in r]
    outer = waist * (.62 + .46 * flare)
    for s, above in ((1, (0, 1, 2, 6, 7)), (-1, (2, 3, 4, 5, 6))):
        for z, colour in ((top - length + .055, "main"), (top - length, cuff))[peeping:]:
            x, n = outer - leg, len(v)
            ring = [(x + leg, 0), (x + leg * .4, thick), (x - leg, thick * .8), (x - leg, -thick * .8),
                    (x + leg * .4, -thick)]
            if s < 0:                          # same turn as the ring above
                ring = [(-ring[i][0], ring[i][1]) for i in (2, 1, 0, 4, 3)]
            v += [(a, b, z) for a, b in ring]
            here = range(n, n + 5)
            f += [(here[j], here[(j + 1) % 5], above[(j + 1) % 5], above[j]) for j in range(5)]
            c += [colour] * 5
            above = here
        f.append(tuple(above)[::-1])
        c.append(shade(cuff, .7))
    k.add(v, f, c, smooth=75)


def strap(k, x0, z0, x1, z1, colour="main", w=.010):
    """From the hanger to the garment, in front and behind."""
    for s in (-1, 1):
        for y in (-.014, .014):
            a, b = (s * x0, y * .3, z0), (s * x1, y, z1)
            k.loft([[(x - w, q - .001, z), (x + w, q - .001, z), (x + w, q + .001, z), (x - w, q + .001, z)]
                    for x, q, z in (b, a)],
                   colour, (False, False))


def hung(kind, far=False):
    """From afar only the cloth counts: no hanger, and nothing that is sewn on."""
    g, k = GARMENTS[kind], Kit("hung")
    g["hang"](k)
    if far:
        k.parts = [p for p in k.parts if p["dye"].any()]
    rows, cloth = g.get("rows"), len(k.parts)
    if rows:
        colours = g.get("bands", ["main"] * (len(rows) - 1))
        k.loft([section(*r) for r in rows], colours, smooth=75)
        girths = np.array([(z, 0, w, 0, t) for z, w, t, _ in rows])
        zs = [r[0] for r in rows]
        top = rows[-1][0] if g.get("waist") is None else WAIST
        if g.get("sleeve"):
            for s in (-1, 1):
                sleeve(k, s, SLEEVES[g["sleeve"]], g.get("cuff", LOW), g.get("stripe"))
        sleeves = len(k.parts)
        front = g.get("hung_front", g.get("front"))
        if front and not far:
            lay(k, front(), lambda x, y, lift: (x, front_of(rows, x, top - y) - lift, top - y),
                [top - z for z in zs[::-1]], [(-1, top - zs[0] - .005, 1)])
        k.printed(lambda face: pattern.around(face, girths), cloth)
        for p in k.parts[cloth + 1:sleeves]:
            side = p["v"][:, 0].mean()
            arm = np.array([(z, math.copysign(x, side), w, -.004, .030)
                            for x, z, w in SLEEVES[g["sleeve"]][::-1]])
            island = pattern.LEFT if side > 0 else pattern.RIGHT
            p["uv"] = [pattern.around(p["v"][list(q)], arm, island) for q in p["f"]]
    return Kit("hung").put(k, R("z", 90))      # thin along the rail, front towards +X


# ------------------------------------------------------------------ the collection
def hoodie_front():
    hood = [([(-.075, -.004), (.075, -.004), (.088, .040), (.050, .088), (0, .104), (-.050, .088), (-.088, .040)], LOW,
             .009),
            ([(-.040, .004), (.040, .004), (.044, .034), (0, .068), (-.044, .034)], DARK, .0102)]
    cords = [rect(s * .030, .092, .008, .075, "second", .002) for s in (-1, 1)]
    pocket = [([(-.062, .205), (.062, .205), (.092, .285), (.092, .330), (-.092, .330), (-.092, .285)], LOW, .004)]
    return hood + cords + pocket


def jacket_front():
    zip_ = [rect(0, .016, .012, .62, "second", .002)]
    return collar("second", .050, .070) + zip_ + [rect(s * .070, .245, .050, .010, "second") for s in (-1, 1)] + \
        [([(.035, .100), (.100, .078), (.100, .092), (.035, .114)], "second", 0),
         ([(-.100, .078), (-.035, .100), (-.035, .114), (-.100, .092)], "second", 0)]


def pajama_front():
    dots = [rect(x, y, .012, .012, "second")
            for x, y in ((-.085, .13), (-.045, .18), (-.085, .23), (.045, .13), (.085, .18), (.045, .23))]
    return collar("second", .060,
                  .080) + [rect(0, .06, .008, .70, "second", .001)] + buttons(3, .10, .085, HIGH, .016) + dots


def dress_front():
    return round_neck(.058, .052, HIGH, .010) + [rect(0, .215, .26, .022, "second", .003)] + \
        [([(-.012, .205), (.012, .205), (.012, .247), (-.012, .247)], shade("second", .8), .006)] + \
        [([(x, .24), (x + .004, .24), (x * 1.3 + .008, .60), (x * 1.3 - .004, .60)], LOW, 0)
         for x in (-.075, -.025, .025, .075)]


def dress_hung():
    return round_neck(.058, .060, HIGH, .010) + creases(.425, 1.00, .105, 1.75)


def creases(top, bottom, half, flare, n=4):
    """Slender shadows where a skirt falls in folds."""
    xs = [half * (2 * i / (n - 1) - 1) * .9 for i in range(n)]
    return [([(x - .001, top), (x + .001, top), (x * flare + .011, bottom), (x * flare - .011, bottom)],
             shade("main", .87), .0025) for x in xs]


def coat_front():
    return lapels(HIGH, "second", .19) + buttons(2, .215, .080, DARK, .030,
                                                 .018) + buttons(2, .215, .080, DARK, -.030, .018) + \
        [rect(s * .088, .36, .072, .022, LOW, .0029) for s in (-1, 1)]


def sweater_front():
    knit = []                                  # a band of lozenges across the chest
    for i in range(5):
        x = (i - 2) * .048
        knit.append(([(x, .118), (x + .020, .140), (x, .162), (x - .020, .140)], "second", 0))
    return round_neck(.056, .030, LOW, .018) + knit + [rect(0, .100, .24, .007, "second"),
                                                       rect(0, .173, .24, .007, "second")]


def gown_front():
    lace = []
    for i in range(6):                         # a scalloped edge
        x = (i - 2.5) * .036
        lace.append(([(x - .018, .002), (x + .018, .002), (x + .011, .026), (x - .011, .026)], "second", .002))
    bow = [([(0, .040), (.030, .026), (.030, .054)], "second", .004),
           ([(0, .040), (-.030, .054), (-.030, .026)], "second", .004)]
    return lace + bow + [rect(0, .150, .21, .012, "second", .001)]


def pants_front():
    return waistband(.24) + [rect(x, -.002, .012, .038, DARK, .003) for x in (-.075, .0, .075)] + \
        [([(.035, .062), (.095, .062), (.095, .118), (.065, .132), (.035, .118)], HIGH, .003),
         rect(-.075, .062, .05, .008, DARK),
         rect(.065, .078, .050, .006, "second", .0035)]


def shorts_front():
    return waistband(.24, .034, LOW) + [rect(s * .014, .020, .008, .060, "second", .004) for s in (-1, 1)] + \
        [rect(0, .060, .008, .25, DARK), rect(-.08, .255, .085, .018, "second"), rect(.08, .255, .085, .018, "second")]


def leggings_front():
    return waistband(.24, .060, HIGH) + [rect(x, .060, .012, .26, "second")
                                         for x in (-.078, -.054)] + [rect(.06, .02, .034, .018, "second")]


def skirt_front():
    return [rect(0, 0, .24, .032, "second", .003)] + \
        [([(x - .004, .034), (x + .004, .034), (x * 1.08 + .007, .30), (x * 1.08 - .007, .30)], LOW, .001)
         for x in (-.085, -.051, -.017, .017, .051, .085)]


def card(k, colour="cream"):
    """Small things are sold on a card, so that they can stand in piles too."""
    k.box((W, D, .007), (0, 0, 0), colour, .0025)


# From afar: the card's colour, then x, y, width, depth and colour of what lies on it.
ON_CARDS = dict(
    beachwear=("#CBE3E0", [(0, -.030, .150, .200, "main")]),
    boxers=("cream", [(0, 0, .216, .270, "main")]),
    panties=("cream", [(0, .067, .140, .110, "main"), (0, -.078, .140, .110, "second")]),
    bra=("cream", [(0, -.020, .220, .110, "main")]),
    socks=("cream", [(-.058, -.002, .080, .270, "main"), (.058, -.002, .080, .270, "second")]))


def flat(k, points, z, h, colour, inset=.006):
    """A soft cut-out lying on the card; points are counter-clockwise from above."""
    p = np.array(points, float)
    c, n = p.mean(0), len(p)
    inner = p + (c - p) * (inset / np.maximum(np.linalg.norm(p - c, axis=1), .02))[:, None]
    rings = [np.c_[p, np.full(n, z)], np.c_[p, np.full(n, z + h * .6)], np.c_[inner, np.full(n, z + h)]]
    k.loft(rings, colour, (False, True), smooth=60)


def mirrored(half):
    """Right half from front to back -> the whole outline."""
    return half + [(-x, y) for x, y in half[::-1]]


def panties_card(k):
    card(k)
    for y, c in ((.070, "main"), (-.075, "second")):
        flat(k, mirrored([(.022, y - .062), (.055, y - .028), (.108, y + .022), (.108, y + .056)]), .006, .022, c)
        k.add([(-.014, y + .046, .030), (.014, y + .034, .030), (.014, y + .046, .030), (-.014, y + .034, .030)],
              [(0, 3, 1, 2)], HIGH if c == "main" else BAND)


def boxers_card(k):
    card(k)
    flat(k, mirrored([(.010, -.075), (.022, -.138), (.112, -.130), (.108, .100)]), .006, .024, "main")
    flat(k, mirrored([(.108, .096), (.108, .140)]), .006, .027, "second", .003)
    k.top(-.020, .020, -.055, .085, .0312, LOW)
    for x, y in ((-.07, .04), (.07, .04), (-.07, -.03), (.07, -.03), (-.065, -.10), (.065, -.10)):
        k.top(x - .009, x + .009, y - .009, y + .009, .0312, "second")


def cup(k, x, z, r, lying=True):
    m = T(x, z, .006)
    rings = []
    for q, h in ((1, 0), (.82, .55), (.38, .95)):
        a = np.arange(8) * math.pi / 4
        rings.append(np.stack([r * q * np.cos(a), r * q * .92 * np.sin(a),
                               np.full(8, h * r * (.42 if lying else .62))], 1))
    k.loft(rings, [LOW, "main"], (not lying, True), 85, m if lying else T(x, -.004, z) @ R("x", 90))


def bra_card(k):
    card(k)
    for s in (-1, 1):
        cup(k, s * .056, -.020, .062)
        flat(k, [(s * .075, .030), (s * .090, .030), (s * .070, .135), (s * .055, .135)][::s], .006, .008, "second",
             .001)
    flat(k, [(-.114, -.085), (.114, -.085), (.114, -.052), (-.114, -.052)], .006, .010, "second", .002)


def socks_card(k):
    card(k)
    for i in range(2):                         # folded pairs side by side, toes to the front
        x, c = -.058 + i * .116, "main" if i == 0 else "second"
        o = "second" if i == 0 else "main"
        for q, z in ((.006, .006), (-.004, .017)):
            flat(k, [(x + q - .040, -.110), (x + q - .022, -.138), (x + q + .022, -.138), (x + q + .040, -.110),
                     (x + q + .038, .135), (x + q - .038, .135)], z, .012, c)
        for y in (.100, .070):
            k.top(x - .041, x + .033, y, y + .016, .0302, o)
        k.quad((x - .030, -.128, .0302), (x + .022, -.128, .0302), (x + .030, -.100, .0302), (x - .038, -.100, .0302),
               o)


def swim_card(k):
    """A swimsuit laid flat, striped across."""
    card(k, "#CBE3E0")
    flat(k, mirrored([(.020, -.142), (.050, -.118), (.098, -.070), (.080, .000), (.092, .052), (.060, .070)]), .006,
         .020, "main")
    for y, w in ((-.072, .090), (-.030, .080), (.012, .076)):
        k.top(-w, w, y, y + .020, .0272, "second")
    for s in (-1, 1):
        flat(k, [(s * .052, .060), (s * .076, .056), (s * .060, .142), (s * .042, .142)][::s], .006, .012, "main", .001)


def hung_bra(k):
    hanger(k, .14)
    strap(k, .095, -.088, .078, -.215, "second", .007)
    for s in (-1, 1):
        cup(k, s * .070, -.245, .068, False)
    k.loft([section(-.315, .140, .012), section(-.275, .146, .012)], "second", smooth=75)
    k.loft([section(-.275, .135, .006), section(-.225, .120, .005)], "main", smooth=75)


def hung_socks(k):
    clips(k, .055)
    for s in (-1, 1):
        part = Kit()
        path = [(0, 0, -.085), (0, 0, -.125), (0, 0, -.250), (.012, 0, -.290), (.060, 0, -.312), (.098, 0, -.314)]
        part.tube(path, [.036, .037, .034, .036, .033, .018], "main", 6)
        n = len(part.parts[0]["f"]) - 2
        part.repaint([*range(6), *range(n - 6, n)], "second")
        k.put(part, T(s * .055 - .01, s * .006, 0) @ S(1, .5, 1))


def with_trousers(k):
    hanger(k)
    trousers(k, .42, .150, .068, top=-.62, thick=.022, hip=.08, peeping=True)


def slim(*a, **b):
    return lambda k: (clips(k, .10), trousers(k, *a, **b))


GARMENTS = dict(
    tshirt=dict(hang=hanger, rows=SHIRT[:], sleeve="short", front=round_neck, cuff=LOW),
    shirt=dict(hang=hanger, rows=SHIRT, sleeve="long", cuff=HIGH,
               front=lambda: collar() + [rect(0, .030, .026, .75, LOW, .001)] + buttons(4, .080, .062, "second") +
               [rect(.072, .115, .056, .060, HIGH, .003)]),
    sweater=dict(hang=hanger, rows=KNIT, bands=[LOW] + ["main"] * 4, sleeve="thick", front=sweater_front, layers=2),
    sweatshirt=dict(hang=hanger, rows=KNIT, bands=[LOW] + ["main"] * 4, sleeve="thick", front=hoodie_front),
    coat=dict(hang=hanger, rows=COAT, sleeve="thick", front=coat_front, layers=2, cuff="main"),
    dress=dict(hang=hanger, rows=DRESS, bands=["main", "main", "second", "main", "main", "main"], front=dress_front,
               hung_front=dress_hung, layers=3),
    nightgown=dict(hang=lambda k: (hanger(k, .13), strap(k, .085, -.085, .095, -.160, "second")), rows=GOWN,
                   bands=["main", "main", "second", "main", "second"], front=gown_front,
                   hung_front=lambda: gown_front()[:-1] + creases(.19, .885, .130, 1.5), layers=3),
    pajamas=dict(hang=with_trousers, rows=[(-.66, *SHIRT[0][1:])] + SHIRT[1:], sleeve="long", cuff="second",
                 front=pajama_front, under="main", layers=3),
    tracksuit=dict(hang=with_trousers, rows=KNIT, bands=["second"] + ["main"] * 4, sleeve="thick", cuff="second",
                   stripe="second", front=jacket_front, layers=3),
    pants=dict(hang=slim(.98, .150, .072, cuff=LOW), front=pants_front, layers=3),
    leggings=dict(hang=slim(.90, .120, .036, cuff="second", band=HIGH, thick=.022), front=leggings_front, layers=2),
    shorts=dict(hang=slim(.44, .150, .079, cuff="second", flare=1.2), front=shorts_front, layers=2),
    skirt=dict(hang=clips, rows=SKIRT, bands=["main", "main", "second"], front=skirt_front,
               hung_front=lambda: creases(.04, .525, .115, 1.7, 5), layers=2, waist=0),
    beachwear=dict(hang=lambda k: (hanger(k, .13), strap(k, .080, -.085, .085, -.175)), rows=SWIM,
                   bands=["main", "main", "second", "main", "second", "main"], card=swim_card),
    boxers=dict(hang=slim(.31, .150, .076, band="second", cuff=LOW, hip=.17, flare=1.12), card=boxers_card),
    panties=dict(hang=clips, rows=BRIEFS, bands=["main", "main", "main", "second"], card=panties_card),
    bra=dict(hang=hung_bra, card=bra_card),
    socks=dict(hang=hung_socks, card=socks_card))
