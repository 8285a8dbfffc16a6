"""What stands and lies around a camp: the fire, the torch, the benches, stores and food."""
import math
import numpy as np
import furniture
import kit
import woodland
from kit import Kit, R, T, blend, rgb, shade
from woodland import log


def tongue(k, r, h, at=(0, 0, 0), lean=(0, 0), twist=0.0):
    """One flame: pale at its foot, orange at its tip.  Unlit."""
    def tone(v):
        t = np.clip((v[:, 2:] - at[2]) / h, 0, 1)
        a, b, c = rgb("flame_light")[:3], rgb("flame")[:3], rgb("ember")[:3]
        low = a + (b - a) * np.clip((t - .12) / .62, 0, 1)
        return low + (c - low) * np.clip((t - .70) / .6, 0, 1)
    rings = []
    for z, q in ((0, .62), (.10, .94), (.24, 1.06), (.42, .90), (.62, .56), (.82, .24), (1, .02)):
        s = z * z
        rings.append(kit.ring(at[0] + lean[0] * s + .12 * r * math.sin(z * 5 + twist), at[1] + lean[1] * s,
                              at[2] + h * z,
                              r * q, r * q * .8, 8))
    return k.loft(rings, tone, smooth=80, mat="glow")


def campfire():
    """Stones, ash and wood; its flames are a piece of their own."""
    k = Kit("campfire")
    k.lathe([(.50, 0), (.46, .018), (.20, .030)], ["#8C7C74", "#6E605C"], 14, smooth=70)
    for i in range(11):
        a, s = i * 360 / 11 + 3, 1 + .16 * math.sin(i * 2.7)
        c = blend("stone", "stone_dark", (i * 4) % 5 / 4)
        k.lathe([(.082 * s, -.01), (.098 * s, .045), (.080 * s, .095 * s), (.040 * s, .118 * s)],
                [shade(c, .82), c, blend(c, "cream", .15)], 7, smooth=48, m=R("z", a) @ T(.50, 0, 0) @ R("z", i * 40) @
                kit.S(1.15, .9, 1))
    return k


def firewood():
    """A piece of its own, since it chars."""
    k = Kit("wood")
    for i in range(6):                         # leaning against each other, charred where they meet
        m = R("z", i * 60 + 14) @ T(.37, 0, .045) @ R("y", -52 + (i % 2) * 7)
        long = .40 + .02 * (i % 3)             # their tips stay within the flames
        k.lathe([(.032, 0), (.052, .012), (.050, long * .52), (.046, long * .62), (.034, long)],
                ["cut", "bark", "bark_dark", "char"], 7, m=m)
        k.repaint([-2], "cut_dark")
    for i in range(2):
        k.put(log(.62, .055, 7), R("z", i * 75 + 40) @ T(0, 0, .02))
    return k


def embers():
    k = Kit("embers")
    for i in range(12):
        a, r = i * 2.4, .05 + .22 * ((i * 5) % 12) / 12
        k.ball(.030 + .012 * (i % 3), (r * math.cos(a), r * math.sin(a), .035),
               ("ember", "flame", "flame_light")[i % 3],
               5, 3, mat="glow", squash=(1, 1, .6))
    return k


def flames():
    k = Kit("flames")
    tongue(k, .180, .74, (0, .02, .06), (.06, 0))
    for i in range(5):
        a = math.radians(i * 72 + 20)
        d = np.array((math.cos(a), math.sin(a)))
        tongue(k, .112 + .014 * (i % 2), (.42, .54, .36, .48, .40)[i], (*d * .15, .04), d * .05, i)
    for i, (x, y, z) in enumerate(((.11, .02, .90), (-.07, .04, 1.04), (.05, -.05, 1.20))):
        k.ball(.013, (x, y, z), ("flame", "flame_light")[i % 2], 4, 2, mat="glow")
    return k


def spit():
    """Two forked sticks and a bar over the fire."""
    k = Kit("spit")
    for s in (-1, 1):
        k.tube([(s * .72, 0, -.05), (s * .70, 0, .92)], [.026, .022], "bark", 6)
        for q in (-1, 1):
            k.tube([(s * .70, 0, .88), (s * .70, q * .055, 1.02)], [.020, .014], "bark", 5)
    k.tube([(-.86, 0, .955), (.86, 0, .955)], .015, "wood", 6)
    return k


def torch():
    """Stands by itself.  `torch_flame` burns TORCH_TOP up."""
    k = Kit("torch")
    for i in range(3):
        k.tube([(.0, 0, .52), (.20, 0, .0)], [.020, .026], "bark_dark", 5, R("z", i * 120 + 30))
    k.lathe([(.030, .02), (.034, .5), (.030, 1.36)], "bark", 8)
    woodland.barked(k, woodland.turned(8), range(2))
    k.lathe([(.044, .50), (.044, .56)], "coral", 8)
    k.lathe([(.045, 1.30), (.098, 1.50), (.104, 1.53), (.080, 1.53), (.070, 1.49)], ["metal", "ink", "ink", "char"], 9,
            smooth=40)
    for i in range(4):
        k.tube([(.050, 0, 1.32), (.118, 0, 1.52), (.108, 0, 1.60)], .009, "ink", 4, R("z", i * 90 + 45))
    return k


TORCH_TOP = 1.49


def torch_flame():
    k = Kit("torch_flame")
    tongue(k, .080, .38, (0, 0, 0), (.02, 0))
    tongue(k, .046, .22, (.045, .01, 0), (.03, 0), 1)
    return tongue(k, .046, .25, (-.042, -.015, 0), (-.02, 0), 3)


def sleeping_bag(colour="main", lining="second"):
    """Unrolled, the head at +Y, one corner turned back."""
    k, m = Kit("sleeping_bag"), T(0, .98, 0) @ R("x", 90)

    def skin(rows, c, **kw):                   # rows: length from the head, half width, half height, middle height
        k.loft([kit.ring(x, y, z, w, h, 12, 2.8) for z, w, h, y, x in rows], c, m=m, **kw)
    skin([(0, .18, .012, .020, 0), (.03, .27, .030, .034, 0), (.16, .345, .036, .038, 0), (.62, .37, .036, .038, 0)],
         lining, smooth=70)
    skin([(.005, .14, .026, .085, 0), (.03, .20, .045, .092, 0), (.20, .215, .052, .096, 0), (.33, .20, .040, .090, 0),
          (.35, .15, .022, .086, 0)], "cream", smooth=80)
    a, b = colour, shade(colour, .80) if colour not in kit.SLOTS else colour
    rows, tones = [(.52, .335, .040, .075, 0), (.54, .372, .068, .078, 0)], [lining, lining]
    for i in range(6):                         # quilted: swollen between the seams
        z, w = .60 + i * .215, .378 - .017 * i
        rows += [(z, w, .078, .078, 0), (z + .105, w - .006, .094, .088, 0), (z + .200, w - .012, .078, .078, 0)]
        tones += [a, a, b]
    rows += [(1.90, .25, .070, .070, 0), (1.955, .16, .035, .060, 0)]
    skin(rows, tones + [a, a], smooth=75)
    flap = [(-.37, -.34), (.02, -.34), (-.12, .20), (-.36, .12)]     # the corner turned back
    v = [(x, .98 - .62 + y * .55 - .02, z) for z in (.168, .186) for x, y in flap]
    k.add(v, [(4, 5, 6, 7), (0, 1, 5, 4), (1, 2, 6, 5), (2, 3, 7, 6), (3, 0, 4, 7)], lining, smooth=20)
    for p in k.parts:                          # it lies between the walls of the smallest cabin
        p["v"] = p["v"] * (1, .84, 1)
    return k


def bedroll(colour="main", strap="wood_dark", w=.46, r=.085):
    """Rolled up, lying along X."""
    k, m = Kit("bedroll"), T(-w / 2, 0, r) @ R("y", 90)
    k.lathe([(r * .3, .006), (r * .62, 0), (r * .92, .006), (r, .03), (r, w - .03), (r * .92, w - .006), (r * .62, w),
             (r * .3, w - .006)], [shade(colour, .7) if colour not in kit.SLOTS else colour, colour], 12, m=m)
    for x in (.24, .76):
        k.lathe([(r * 1.05, w * x - .018), (r * 1.05, w * x + .018)], strap, 12, m=m, caps=(False, False))
    return k


def crate_body(w=.72, d=.50, h=.46):
    """Stores things.  Its lid hinges at y = d / 2, h up."""
    k = Kit("crate")
    n = 3
    for i in range(n):
        z, hh = .02 + i * (h - .022) / n, (h - .022) / n
        c = ("wood", "#DDB07C", "#CB9864")
        for s in (-1, 1):
            k.box((w - .03, .026, hh), (0, s * (d / 2 - .022), z), c[(i + (s > 0)) % 3], .010)
            k.box((.026, d - .06, hh), (s * (w / 2 - .022), 0, z), c[(i + 1 + (s > 0)) % 3], .010)
    k.box((w - .06, d - .06, .02), (0, 0, .03), "wood_dark", 0)
    for x in (-1, 1):
        for y in (-1, 1):
            k.box((.075, .075, h), (x * (w / 2 - .030), y * (d / 2 - .030), 0), "wood_dark", .010)
    for s in (-1, 1):                          # rope handles
        x = s * (w / 2 + .004)
        k.tube([(x, -.09, .32), (x + s * .03, -.07, .26), (x + s * .035, 0, .235), (x + s * .03, .07, .26),
                (x, .09, .32)],
               .012, "sand", 5)
    k.box((.10, .014, .10), (0, -d / 2 - .006, h - .125), "brass", .004)
    k.box((.028, .010, .036), (0, -d / 2 - .014, h - .095), "ink", .003)
    return k


def crate_lid(w=.72, d=.50):
    k = Kit("crate_lid")
    for i in range(3):
        k.box((w + .02, (d + .02) / 3, .032), (0, -d + (i + .5) * (d + .02) / 3 - .01, 0),
              ("#DDB07C", "wood", "#CB9864")[i], .008)
    for s in (-1, 1):
        k.box((.07, d - .02, .022), (s * w * .33, -d / 2, .030), "wood_dark", .006)
    return k


def crate(open_=0):
    k = Kit("crate").put(crate_body())
    return k.put(crate_lid(), T(0, .25, .46) @ R("x", -open_))


def trestle(k, w, d, h, top="wood_light", legs="wood", planks=4):
    for i in range(planks):
        k.box((w, d / planks, .055), (0, (i - (planks - 1) / 2) * d / planks, h - .055),
              (top, blend(top, "wood", .45), blend(top, "wood", .2))[i % 3], .010)
    for x in (-1, 1):
        for y in (-1, 1):
            k.box((.085, .085, h - .05), (x * (w / 2 - .12), y * (d / 2 - .07), 0), legs, .012)
        k.box((.06, d - .10, .07), (x * (w / 2 - .12), 0, .16), legs, .010)
    k.box((w - .22, .05, .10), (0, -d / 2 + .06, h - .165), legs, .010)
    return k


def saw(k, m):
    k.poly([(-.03, .135), (.37, .075), (.36, .015), (-.03, .05)], .006, "steel", m)
    k.poly([(-.13, .155), (-.02, .15), (-.02, .03), (-.15, .03)], .026, "coral", m)


def hammer(k, m):
    k.box((.026, .022, .26), (0, 0, 0), "wood", .006, m)
    k.box((.13, .040, .042), (0, 0, .245), "metal", .008, m)


def workbench():
    """Where things are made: a vice, tools on a board behind, a half-finished arrow."""
    k, w, d, h = Kit("workbench"), 1.60, .72, .88
    trestle(k, w, d, h)
    for i in range(4):
        k.box((w - .34, .13, .03), (0, (i - 1.5) * .14, .23), ("wood", "#CB9864")[i % 2], .006)
    for s in (-1, 1):
        k.box((.07, .06, .78), (s * (w / 2 - .10), d / 2 - .03, h - .02), "wood_dark", .010)
    for i in range(3):
        k.box((w - .14, .026, .185), (0, d / 2 - .04, h + .14 + i * .185), ("accent", "#37877F", "#2B736E")[i], .008)
    back = T(0, d / 2 - .060, 0)
    saw(k, back @ T(-.42, 0, 1.32) @ R("y", 8))
    hammer(k, back @ T(.10, -.01, 1.12) @ R("y", 0))
    for i, x in enumerate((.28, .37, .46)):    # chisels
        k.box((.020, .012, .12), (x, d / 2 - .066, 1.14), "steel", 0)
        k.box((.032, .026, .11), (x, d / 2 - .070, 1.25), ("mustard", "coral", "mustard")[i], .008)
    k.lathe([(.040, 0), (.040, .01), (.024, .014)], "sand", 10, m=back @ T(.60, 0, 1.38) @ R("x", 90))
    for i in range(2):
        k.tube([(.60 + .055 * math.cos(t), d / 2 - .075 - i * .008, 1.33 + .085 * math.sin(t)) for t in
                np.linspace(0, 2 * math.pi, 9)], .011, "sand", 3)
    # vice
    k.box((.20, .10, .15), (-.52, -d / 2 - .03, h - .15), "wood_dark", .012)
    k.box((.20, .05, .17), (-.52, -d / 2 - .135, h - .165), "wood_dark", .014)
    k.tube([(-.52, -d / 2 - .02, h - .09), (-.52, -d / 2 - .235, h - .09)], .017, "metal", 6)
    k.tube([(-.61, -d / 2 - .225, h - .09), (-.43, -d / 2 - .225, h - .09)], .010, "brass", 5)
    # on the top
    k.put(log(.46, .045, 8), T(-.15, -.12, h) @ R("z", 14))
    k.box((.24, .17, .008), (.38, -.14, h), "cream", .002, R("z", 0), taper=1)
    k.box((.17, .012, .004), (.38, -.11, h + .008), "accent_light", 0)
    k.box((.12, .012, .004), (.36, -.15, h + .008), "coral", 0)
    for i in range(5):
        k.box((.05, .02, .008), (-.40 + i * .11, -.26 + .03 * (i % 2), h), "cut", 0)
    # stores below
    k.box((.34, .30, .20), (-.36, 0, .26), "mustard", .018)
    for i in range(3):
        k.put(log(.36, .055, 7), T(.28 + (i % 2) * .12 - .05 * (i == 2), 0, .26 + .09 * (i == 2)) @ R("z", 90))
    return k


def repair_bench():
    """A grindstone beside a low table with an anvil and a tool box."""
    k, w, d, h = Kit("repair_bench"), 1.35, .66, .74
    trestle(k, w, d, h, "wood", "wood_dark", 3)
    for s in (-1, 1):                          # stand of the grindstone
        k.box((.05, .07, .30), (-.36 + s * .11, -.02, h - .01), "wood_dark", .010)
    m = T(-.36, -.02, h + .27) @ R("y", 90)
    k.lathe([(.185, -.055), (.200, -.040), (.200, .040), (.185, .055)], ["stone", "stone_dark", "stone"], 18, m=m,
            smooth=40)
    k.tube([(-.52, -.02, h + .27), (-.16, -.02, h + .27), (-.16, -.02, h + .40), (-.09, -.02, h + .40)], .013, "ink", 5)
    k.lathe([(.020, 0), (.022, .05), (.016, .08)], "coral", 7, m=T(-.14, -.02, h + .40) @ R("y", 90))
    k.box((.26, .22, .05), (-.36, -.02, h), "accent_light", .014)           # trough
    # anvil
    k.box((.20, .15, .045), (.12, -.02, h), "metal", .012)
    k.box((.11, .09, .08), (.12, -.02, h + .04), "metal", .010)
    bar(k, [(-.12, .050, .11, .175, .3), (.11, .052, .115, .178, .3), (.17, .036, .130, .178, .3),
            (.255, .006, .164, .178, .3)],
        ["metal", "metal", "#5B5C66"], T(.12, -.02, h))
    k.top(.01, .21, -.062, .022, h + .1785, "#7C7E88")
    hammer(k, T(.03, -.13, h + .022) @ R("z", -22) @ R("y", 90))
    # tool box
    k.box((.25, .17, .13), (.49, .10, h), "coral", .014)
    k.box((.25, .17, .035), (.49, .10, h + .132), "brick", .012)
    k.tube([(.41, .10, h + .16), (.42, .10, h + .21), (.56, .10, h + .21), (.57, .10, h + .16)], .010, "ink", 5)
    k.box((.05, .012, .04), (.49, .008, h + .11), "brass", .003)
    # cloth over the edge
    cloth = [(-.10, -.30, h + .004), (-.10, -.338, h + .002), (-.10, -.346, h - .17)]
    k.loft([[(x + .035 * i, y, z) for x in (.10, .24, .38)] for i, (_, y, z) in enumerate(cloth)][::-1], "mustard",
           (False, False), 60, closed=False)
    k.loft([[(x + .035 * i, y + .003, z - .002) for x in (.38, .24, .10)] for i, (_, y, z) in enumerate(cloth)][::-1],
           shade("mustard", .7), (False, False), 60, closed=False)
    return k


def bar(k, rows, colour, m=None, smooth=50):
    """A bar along X with chamfered corners; rows: (x, half depth, low, high, chamfer as a share of the half depth)."""
    rings = []
    for x, y, lo, hi, b in rows:
        b = min(b * y, (hi - lo) * .45)
        rings.append([(x, p, q) for p, q in ((-y + b, lo), (y - b, lo), (y, lo + b), (y, hi - b), (y - b, hi),
                                             (-y + b, hi),
                                             (-y, hi - b), (-y, lo + b))])
    return k.loft(rings, colour, m=m, smooth=smooth)


COUNTER = .86


def stall(name):
    """Cloth roof and a coin box.  Its stripes are the colours main and second."""
    k, w, d, h = Kit(name), 1.60, .70, COUNTER
    trestle(k, w, d, h)
    for i in range(7):                         # front boards
        k.box((w / 7, .022, h - .17), ((i - 3) * w / 7, -d / 2 + .005, .12),
              blend("accent", "accent_light", (.10, .30, .20)[i % 3]), .008)
    for x in (-1, 1):
        k.box((.055, .055, 2.40), (x * (w / 2 - .03), d / 2 - .03, 0), "wood", .010)
        k.box((.055, .055, 2.16), (x * (w / 2 - .03), -d / 2 + .03, 0), "wood", .010)
    n = 8
    for i in range(n):                         # striped cloth
        c, s = ("main", "second")[i % 2], (w + .24) / n
        x = (i - n / 2) * s
        p = [(x, d / 2 + .10, 2.46), (x, -d / 2 - .22, 2.12), (x, -d / 2 - .23, 1.98), (x + s / 2, -d / 2 - .23, 1.93),
             (x + s, -d / 2 - .23, 1.98), (x + s, -d / 2 - .22, 2.12), (x + s, d / 2 + .10, 2.46)]
        k.add(p, [(0, 1, 5, 6), (1, 2, 3, 4, 5)], c, smooth=20)
        k.add([(a, b, z - .012) for a, b, z in p], [(6, 5, 1, 0)], shade(c, .6), smooth=20)
        k.add([(a, b + .008, z) for a, b, z in p], [(5, 4, 3, 2, 1)], shade(c, .6), smooth=20)
    k.box((.26, .18, .10), (-.48, .06, h), "wood_dark", .012)               # coins
    k.box((.22, .14, .010), (-.48, .06, h + .096), "ink", 0)
    for i in range(7):
        k.lathe([(.024, 0), (.024, .009 + .010 * (i % 3))], "mustard", 6,
                (-.55 + i % 4 * .045, .03 + .055 * (i // 4), h + .106))
    return k


def sell_table():
    """Where people who live on the land sell what they find."""
    k, x, h = stall("sell_table"), .42, COUNTER
    k.box((.20, .15, .035), (x, .05, h), "brass", .010)
    k.lathe([(.016, 0), (.012, .27)], "brass", 7, (x, .05, h + .03))
    k.box((.40, .018, .018), (x, .05, h + .285), "brass", .005)
    for s in (-1, 1):
        for q in (-1, 1):
            k.tube([(x + s * .18, .05, h + .285), (x + s * .18 + q * .065, .05, h + .125)], .003, "metal", 3)
        k.lathe([(.030, 0), (.072, .020), (.078, .032), (.060, .026)], "brass", 10, (x + s * .18, .05, h + .095))
    berries_on(k, (x - .18, .05, h + .13), .8)
    k.put(basket(), T(-.08, .04, h) @ kit.S(.85))
    return k


def furniture_table():
    """For furniture that is no longer wanted at home."""
    k, h = stall("furniture_table"), COUNTER
    k.put(furniture.chair(), T(.42, .04, h) @ R("z", 24))
    k.lathe([(.075, 0), (.080, .012), (.022, .035), (.050, .09), (.055, .13), (.018, .19), (.010, .25)], "accent", 12,
            (-.08, .04, h), 60)
    k.lathe([(.125, .21), (.080, .38)], "cream", 14, (-.08, .04, h), 60, caps=(False, False))
    k.lathe([(.078, .379), (.123, .209)], shade("cream", .8), 14, (-.08, .04, h), 60, caps=(False, False))
    return k


def basket():
    k = Kit("basket")
    k.lathe([(.12, 0), (.155, .045), (.165, .09), (.178, .135), (.160, .135), (.145, .08)],
            ["sand", "wood", "sand", "wood_light", "wood"], 12, smooth=40)
    for i in range(9):
        a = i * 2.4
        r = .115 if i < 6 else .045
        k.ball(.050, (r * math.cos(a), r * math.sin(a), .12 + .03 * (i >= 6)),
               ("coral", "mustard", "brick", "grass")[i % 4],
               6, 3)
    return k


def berries_on(k, at, s=1.0, n=6):
    for i in range(7):
        a, r = i * 2.4, (.0, .030, .030, .032, .030, .045, .045)[i] * s
        k.ball(.020 * s, (at[0] + r * math.cos(a), at[1] + r * math.sin(a), at[2] + (.018 if i == 0 else 0)),
               ("brick", "coral", "plum")[i % 3], n, n // 2)


# ------------------------------------------------------------------ food and belongings
def meat(cooked=False):
    """A leg with its bone, lying along X."""
    k = Kit("meat_cooked" if cooked else "meat_raw")
    skin, fat = ("#A8623A", "#C98249") if cooked else ("#E5827C", "#F3B5A6")

    def tone(v):
        t = np.clip(v[:, 2:] / .12, 0, 1)
        return rgb(skin)[:3] * (1 - t) + rgb(fat)[:3] * t
    k.loft([kit.ring(0, .064, z, r, r * .84, 11, 2.2) for z, r in ((-.115, .018), (-.100, .046), (-.05, .074),
                                                                   (.0, .080),
            (.05, .062), (.095, .036), (.118, .026))], tone, smooth=80, m=R("z", 90) @ R("x", 90))
    k.tube([(.10, 0, .064), (.195, 0, .064)], [.013, .012], "cream", 6)
    for s in (-1, 1):
        k.ball(.019, (.200, s * .014, .064), "cream", 6, 4)
    if cooked:
        for x in (-.045, .0, .045):            # marks of the grill
            r = .081 if x == 0 else .0745 if x < 0 else .066
            a = np.radians((25, 47, 69, 90, 111, 133, 155))
            k.loft([[(x + q, -r * 1.045 * math.cos(t), .064 + r * .885 * math.sin(t)) for q in (-.007,
                                                                                               .007)] for t in a],
                   "#74402B", (False, False), 80, closed=False)
    else:
        k.lathe([(.040, 0), (.030, .004)], fat, 9, m=T(-.112, 0, .064) @ R("y", -90))
        k.lathe([(.014, .004), (.012, .007)], "cream", 7, m=T(-.112, 0, .064) @ R("y", -90))
    return k


def canteen():
    k, m = Kit("canteen"), T(0, 0, .105) @ R("x", 90)
    k.lathe([(.070, -.042), (.098, -.030), (.106, 0), (.098, .030), (.070, .042)],
            ["accent_light", "accent", "accent", "accent_light"], 14, m=m, smooth=50)
    for s in (-1, 1):
        k.lathe([(.052, 0), (.048, .005)], "cream", 12, m=T(0, s * -.042, .105) @ R("x", 90 * s))
    k.cyl(.024, .030, (0, 0, .205), "metal", 8)
    k.cyl(.030, .032, (0, 0, .230), "mustard", 8, .005)
    k.tube([(.107 * math.cos(a), 0, .105 + .110 * math.sin(a)) for a in np.radians(np.linspace(150, 390, 9))],
           .010, "wood_dark", 4)
    k.tube([(.105 * math.cos(a), .012 * math.sin(3 * a), .175 + .150 * math.sin(a))
            for a in np.radians(np.linspace(-14, 194, 17))], .008, "wood_dark", 5)
    return k


def berries():
    """A sprig."""
    k = Kit("berries")
    k.tube([(-.10, 0, .012), (-.02, .01, .028), (.05, 0, .03)], [.006, .005, .004], "bark", 4)
    for a, x in ((150, -.05), (-150, -.04), (25, .03), (100, -.01)):
        woodland.blade(k, (x, 0, .020), a, .105, .022, .030, blend("leaf", "grass_light", .3 * (a > 0)))
    berries_on(k, (.035, -.01, .045), 1.15, 9)
    return k


def apple():
    k = Kit("apple")
    k.lathe([(.012, .006), (.030, .004), (.042, .032), (.038, .062), (.016, .070), (.004, .062)],
            ["brick", "brick", "coral", "coral", "brick"], 10, smooth=70)
    k.tube([(0, 0, .060), (.004, 0, .088)], .004, "wood_dark", 4)
    woodland.blade(k, (.004, 0, .080), 40, .040, .014, .012, blend("leaf", "leaf", 0))
    return k


def mask_front(k, m=np.eye(4)):
    """What covers the face; it looks up."""
    k.ball(.125, (0, 0, .050), "accent", 12, 8, m, squash=(.86, 1, .62))
    for s in (-1, 1):
        k.lathe([(.042, 0), (.042, .016), (.030, .018)], ["metal", "cream", "cream"], 10,
                m=m @ T(s * .052, .038, .106) @ R("y", s * 16))
    return k.lathe([(.040, 0), (.046, .020), (.046, .052), (.036, .056)], ["char", "mustard", "char", "char"], 12,
                   m=m @ T(0, -.052, .100) @ R("x", 18))


def gas_mask():
    """Lies on its back, its strap on the ground; people.py has the one that is worn."""
    return mask_front(Kit("gas_mask")).tube(
        [(-.10, .04, .03), (-.13, .12, .012), (0, .17, .012), (.13, .12, .012), (.10, .04, .03)], .010, "char", 5)


def backpack(colour="main", second="second"):
    """Stands on the ground; the straps are behind, at +Y."""
    k = Kit("backpack")
    dark = shade(colour, .80)
    rows = [(0, .140, .080), (.015, .165, .100), (.10, .180, .118), (.30, .178, .116), (.42, .160, .098),
            (.465, .120, .066)]
    k.loft([kit.ring(0, 0, z, w, d, 14, 3.2) for z, w, d in rows], [dark, colour], smooth=65)
    k.loft([kit.ring(0, -.012, z, w, d, 14, 3.2) for z, w, d in ((.335, .188, .124), (.36, .190, .128),
                                                                 (.44, .172, .112),
            (.485, .125, .074))], second, smooth=65)                           # lid
    k.box((.24, .085, .17), (0, -.125, .045), colour, .026)                   # pocket
    k.box((.25, .092, .055), (0, -.126, .175), second, .018)
    for s in (-1, 1):
        k.box((.065, .12, .17), (s * .195, .01, .04), dark, .022)
        k.box((.026, .012, .17), (s * .085, -.141, .27), "wood_dark", .004)
        k.box((.036, .016, .030), (s * .085, -.147, .29), "brass", .005)
        k.tube([(s * .085, .095, .40), (s * .10, .165, .34), (s * .11, .170, .20), (s * .13, .105, .06)], .018,
               "wood_dark", 5)
    k.tube([(-.04, .07, .47), (-.035, .075, .525), (.035, .075, .525), (.04, .07, .47)], .009, "wood_dark", 4)
    return k.put(bedroll("accent_light", "wood_dark", .42, .068), T(0, -.01, .475))


def sheet(k, corners, colour, inner=.62):
    """Taut cloth, seen from both sides; its front is where the corners run anticlockwise."""
    p = np.asarray(corners, float)
    n = np.cross(p[1] - p[0], p[2] - p[0])
    m, below = len(p), p - n / np.linalg.norm(n) * .014
    k.add(p, [tuple(range(m))], colour, smooth=20)
    k.add(below, [tuple(range(m))[::-1]], shade(colour, inner), smooth=20)
    k.add(np.concatenate([p, below]), [(i, m + i, m + (i + 1) % m, (i + 1) % m) for i in range(m)], colour, smooth=20)


def tent():
    """For two, its flaps tied back.  Its cloth is main, the hem and the ridge second."""
    k, deep, half = Kit("tent"), 2.50, 1.15
    rows = [(half, .02), (half * .94, .17), (half * .52, .84), (.015, 1.535)]          # out and up; a little slack
    for s in (-1, 1):
        for (x, z), (u, w), c in zip(rows, rows[1:], ("second", "main", "main")):
            for i in range(2):
                y, v = (i / 2 - .5) * deep, ((i + 1) / 2 - .5) * deep
                p = [(s * x, y, z), (s * x, v, z), (s * u, v, w), (s * u, y, w)]
                sheet(k, p if s > 0 else p[::-1], c)
        back = [(s * x, deep / 2, z) for x, z in rows]
        p = [(0, deep / 2, .02), *back, (0, deep / 2, rows[-1][1])]
        sheet(k, p[::-1] if s > 0 else p, "main")
        x0, y0 = s * half * .90, -deep / 2 - .015                                     # the flap, drawn to the side
        flap = [(0, y0, 1.47), (s * half * .50, y0, .84), (x0, y0, .10), (s * half * .62, y0 - .03, .42),
                (s * half * .34, y0 - .03, .84)]
        sheet(k, flap if s < 0 else flap[::-1], "second")
        k.lathe([(.030, -.02), (.036, .02), (.030, .06)], "brick", 7, (s * half * .60, y0 - .02, .52))
        for y in (-deep / 2 - .03, deep / 2 + .03):                                    # crossed over the ridge
            k.tube([(s * half * .93, y, -.02), (-s * .11, y, 1.70)], .026, "wood", 6)
            k.tube([(s * .06, y, 1.50), (s * (half + .55), y + .35 * np.sign(y), .03)], .006, "cream", 3)
            k.cyl(.018, .12, (s * (half + .55), y + .35 * np.sign(y), -.02), "wood_dark", 5)
    k.tube([(0, -deep / 2 - .10, 1.535), (0, deep / 2 + .10, 1.535)], .030, "second", 6)
    k.box((half * 1.9, deep - .04, .03), (0, 0, .005), "sand", .008)
    k.box((.62, 1.80, .09), (-.42, -.20, .035), "accent_light", .030)                  # somebody's bed
    k.box((.46, .28, .10), (-.42, .52, .10), "cream", .035)
    for i in range(4):                                                                 # flags along the ridge
        y = (i - 1.5) * .55
        k.add([(.155, y, 1.40), (.034, y + .07, 1.54), (.034, y - .07, 1.54)], [(0, 1, 2)], ("coral", "mustard")[i % 2])
    return k


PIECES = dict(
    tent=dict(tent=tent),
    campfire=dict(campfire=campfire, wood=firewood, embers=embers, flames=flames, spit=spit),
    torch=dict(torch=torch, torch_flame=torch_flame),
    sleeping_bag=dict(sleeping_bag=sleeping_bag),
    crate=dict(crate=crate_body, lid=crate_lid),
    workbench=dict(workbench=workbench), repair_bench=dict(repair_bench=repair_bench),
    sell_table=dict(sell_table=sell_table, furniture_table=furniture_table),
    food=dict(meat_raw=meat, meat_cooked=lambda: meat(True), canteen=canteen, berries=berries, apple=apple),
    backpack=dict(backpack=backpack), gas_mask=dict(gas_mask=gas_mask))
