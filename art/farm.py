"""What a farm is furnished with, and the stall where it is sold."""
import math
import kit
from kit import Kit, R, T, blend, shade
from timber import planks

STRAW, STRAW_DARK, ORANGE = "#E9C465", "#C99C43", "#E58A3C"
APPLE, CORN = "#D9493C", "#F2CF5B"


def round_about(n, r, turn=0.0):
    """Places on a circle, each with its angle."""
    return [(r * math.cos(a), r * math.sin(a), a) for a in (turn + i * 2 * math.pi / n for i in range(n))]


def both_sides(k, corners, colour, m=None):
    """A sheet; its back lies a little lower, or the two would flicker."""
    under = [(x, y, z - .004) for x, y, z in corners[::-1]]
    return k.add([*corners, *under], [(0, 1, 2), (0, 2, 3), (7, 5, 6), (7, 4, 5)], colour, smooth=10, m=m)


# ------------------------------------------------------------------ fences
def rail_fence(w=2.0):
    k = Kit("rail_fence")
    for s in (-1, 1):
        k.box((.12, .12, 1.05), (s * (w / 2 - .06), 0, 0), "wood_dark", .018)
    for i, z in enumerate((.26, .54, .82)):
        k.box((w, .05, .13), (0, -.05, z), ("wood", "wood_light", "wood")[i], .014, R("y", (1.2, -.8, .6)[i]))
    return k


def farm_gate(w=2.0):
    k = Kit("farm_gate")
    for s in (-1, 1):
        k.box((.15, .15, 1.25), (s * (w / 2 - .07), 0, 0), "wood_dark", .02)
        k.box((.19, .19, .06), (s * (w / 2 - .07), 0, 1.24), "wood", .014)
        k.box((.07, .05, .92), (s * (w / 2 - .20), -.02, .14), "accent", .010)
    for z in (.16, .42, .68, .94):
        k.box((w - .36, .04, .10), (0, -.03, z), "accent_light", .010)
    k.tube([(-w / 2 + .22, -.065, .22), (w / 2 - .22, -.065, 1.0)], .035, "accent", 4)
    return k


# ------------------------------------------------------------------ what grows
def bed(k, w=1.6, d=.9):
    """Earth within boards."""
    k.box((w - .06, d - .06, .16), (0, 0, 0), "soil", .03)
    for s in (-1, 1):
        k.box((w, .05, .20), (0, s * (d / 2 - .025), 0), "wood", .010)
        k.box((.05, d - .10, .20), (s * (w / 2 - .025), 0, 0), "wood_light", .010)
    return k


def leaf(k, x, y, z, turn, length=.26, up=.16, colour="leaf"):
    m = T(x, y, z) @ R("z", turn)
    both_sides(k, [(0, 0, 0), (length * .5, -length * .22, up), (length, 0, up * .7), (length * .5, length * .22, up)],
               colour, m)


def pumpkins():
    k = bed(Kit("pumpkins"))
    for i, (x, y, r) in enumerate(((-.48, .08, .20), (.06, -.14, .25), (.52, .12, .18))):
        n = kit.sides(7, 5)
        for u, v, _ in round_about(n, r * .52, i):
            k.ball(r * .62, (x + u, y + v, .15 + r * .62), blend(ORANGE, "mustard", i * .25), 7, 4,
                   squash=(1, 1, 1.12))
        k.tube([(x, y, .15 + r * 1.2), (x + .03, y, .15 + r * 1.62)], .022, "leaf_dark", 5)
        for j in range(3):
            leaf(k, x, y, .17, i * 70 + j * 120, r * 1.9, .10, ("leaf", "leaf_dark")[j % 2])
    return k


def cabbages():
    k = bed(Kit("cabbages"))
    for i in range(6):
        x, y = (i % 3 - 1) * .48, (i // 3 - .5) * .38
        k.ball(.115, (x, y, .25), "#B9D48E", 8, 4)
        for j in range(5):
            leaf(k, x, y, .16, j * 72 + i * 25, .20, .15, ("#8FBF6E", "#79AE62")[j % 2])
    return k


def corn():
    k = bed(Kit("corn"))
    for i in range(8):
        x, y, h = (i % 4 - 1.5) * .36, (i // 4 - .5) * .36, 1.45 + .12 * math.sin(i * 2.1)
        k.tube([(x, y, .12), (x, y, h)], [.022, .012], "leaf", 5)
        for j in range(5):
            leaf(k, x, y, .35 + j * .21, i * 50 + j * 137, .40, .14, ("leaf", "#79AE62")[j % 2])
        k.lathe([(.018, 0), (.042, .05), (.038, .15), (.010, .22)], CORN, 7, (x + .05, y, .72 + .07 * (i % 3)))
    return k


def apple_tree():
    k = Kit("apple_tree")
    k.tube([(0, 0, 0), (.03, 0, .7), (0, .02, 1.35)], [.13, .09, .07], "wood_dark", 8)
    for s, y in ((-1, .1), (1, -.08)):
        k.tube([(0, 0, .70), (s * .16, y * .4, 1.18), (s * .42, y, 1.55)], [.02, .05, .03], "wood_dark", 6)
    tops = ((0, 0, 2.05, .68), (-.48, .12, 1.72, .46), (.50, -.10, 1.74, .46), (.05, -.42, 1.70, .42),
            (0, .45, 1.78, .42))
    for i, (x, y, z, r) in enumerate(tops):
        k.ball(r, (x, y, z), blend("leaf", "#8FBF6E", i * .2), 10, 6, squash=(1, 1, .88))
        for j, (u, v, a) in enumerate(round_about(kit.sides(5, 3), r * .93, i * .8)):
            k.ball(.062, (x + u, y + v, z - .12 + .16 * (j % 2)), APPLE, 6, 3)
    return k


def berry_bush():
    k = Kit("berry_bush")
    for i, (x, y, z, r) in enumerate(((0, 0, .42, .40), (-.30, .05, .30, .28), (.30, -.04, .32, .30))):
        k.ball(r, (x, y, z), blend("leaf_dark", "leaf", i * .4), 9, 5, squash=(1, 1, .95))
        for j, (u, v, a) in enumerate(round_about(kit.sides(8, 4), r * .92, i)):
            up = .55 * math.sin(j * 2.3)
            k.ball(.036, (x + u * (1 - up * up * .5), y + v * (1 - up * up * .5), z + r * up), "#D8455F", 5, 2)
    return k


def sunflowers():
    k = bed(Kit("sunflowers"), 1.2, .6)
    for i, (x, y, h) in enumerate(((-.38, .05, 1.25), (0, -.08, 1.55), (.38, .06, 1.36))):
        k.tube([(x, y, .12), (x + .02, y, h * .6), (x, y - .04, h)], .020, "leaf", 5)
        for j in range(4):
            leaf(k, x, y, .35 + j * .22, i * 40 + j * 170, .26, .06, ("leaf", "leaf_dark")[j % 2])
        m = T(x, y - .06, h) @ R("x", 72)
        petals = kit.sides(12, 7)
        for j in range(petals):
            k.box((.17, .075, .018), (.15, 0, -.01), ("mustard", "#F6C95C")[j % 2], .006, m @ R("z", j * 360 / petals))
        k.cyl(.105, .045, (0, 0, -.012), "#6B4630", 10, .012, m)
    return k


def lavender():
    k = Kit("lavender")
    k.lathe([(.20, 0), (.27, .30), (.30, .30), (.30, .35), (.25, .35)], "pot", 12, smooth=40)
    for i, (x, y, a) in enumerate(round_about(14, .13)):
        r = 1 if i % 2 else .45
        p, q = (x * r, y * r, .33), (x * r * 2, y * r * 2, .72 + .05 * (i % 3))
        k.tube([p, q], .009, "sage", 3)
        k.lathe([(.012, 0), (.032, .05), (.010, .17)], ("lilac", "#8D75B8")[i % 2], 5, q)
    return k


# ------------------------------------------------------------------ animals' homes
def coop():
    """For hens: a house on legs with a ladder."""
    k = Kit("coop")
    for x in (-.55, .55):
        for y in (-.38, .38):
            k.box((.08, .08, .50), (x, y, 0), "wood_dark", .010)
    planks(k, (1.30, .92, .72), "x", 5, (0, 0, .46), tones=("coral", "#E27C66", "#DE735C"))
    k.poly([(0, 1.66), (.65, 1.17), (-.65, 1.17)], .92, "coral")
    for s in (-1, 1):
        k.box((.95, 1.14, .05), (0, 0, 0), "#7B6A78", .012, T(s * .35, 0, 1.41) @ R("y", s * 37))
    k.box((.36, .03, .44), (-.26, -.465, .50), "ink", .004)
    for s in (-1, 1):
        k.box((.05, .05, .50), (-.26 + s * .20, -.48, .48), "trim", .008)
    k.box((.46, .05, .05), (-.26, -.48, .95), "trim", .008)
    k.box((.34, .04, .30), (.30, -.465, .70), "trim", .010)
    k.front(.17, .43, .74, .96, -.487, "#BFE3E6")
    ladder = T(-.26, -.86, .24) @ R("x", 33)
    k.box((.30, .92, .035), (0, 0, 0), "wood", .008, ladder)
    for i in range(6):
        k.box((.30, .035, .03), (0, (i - 2.5) * .15, .034), "wood_dark", 0, ladder)
    return k


def beehive():
    k = Kit("beehive")
    for x in (-.20, .20):
        for y in (-.17, .17):
            k.box((.06, .06, .26), (x, y, 0), "wood_dark", .008)
    for i, c in enumerate(("mustard", "#F6DFA0", "mustard")):
        k.box((.54, .48, .235), (0, 0, .24 + i * .24), c, .014)
        k.box((.16, .03, .035), (0, -.25, .36 + i * .24), shade(c, .7), .006)
    k.box((.64, .58, .06), (0, 0, .96), "trim", .012)
    k.box((.56, .50, .05), (0, 0, 1.01), "#7B6A78", .012)
    k.box((.30, .10, .02), (0, -.28, .25), "wood", .004)
    k.front(-.11, .11, .272, .305, -.2415, "ink")
    for i, (x, y, z) in enumerate(((.16, -.36, .52), (-.20, -.32, .80), (.05, -.40, .98))):
        k.ball(.024, (x, y, z), "mustard", 6, 3, squash=(1.3, 1, 1)).ball(.015, (x + .030, y, z), "ink", 5, 2)
        k.ball(.018, (x - .004, y, z + .026), "white", 5, 2, squash=(.8, 1.5, .4))
    return k


def kennel():
    k = Kit("kennel")
    planks(k, (.86, 1.0, .62), "x", 4, (0, 0, .05), tones=("sky", "#95C2DF", "#7DB0D2"))
    k.poly([(0, 1.04), (.43, .66), (-.43, .66)], 1.0, "sky")
    for s in (-1, 1):
        k.box((.70, 1.16, .05), (0, 0, 0), "coral", .012, T(s * .228, 0, .85) @ R("y", s * 41.5))
    arch = [(-.20, .06), (.20, .06), (.20, .40)] + [(.20 * math.cos(a), .40 + .20 * math.sin(a))
                                                     for a in (i * math.pi / 6 for i in range(1, 6))] + [(-.20, .40)]
    k.poly([(x * 1.18, .05 + (z - .05) * 1.10) for x, z in arch], .03, "trim", T(0, -.50, 0))
    k.poly(arch, .03, "ink", T(0, -.508, 0))
    k.lathe([(.13, 0), (.15, .08), (.125, .08), (.11, .04)], "coral", 10, (.58, -.60, 0))
    return k


# ------------------------------------------------------------------ feed and water
def hay_bale():
    k = Kit("hay_bale")
    k.box((1.05, .56, .50), (0, 0, 0), STRAW, .05)
    for s in (-1, 1):
        k.box((.035, .575, .512), (s * .27, 0, -.004), "brick", .01)
    for i in range(kit.sides(16, 6)):
        x, z = -.48 + (i * .37) % .96, .06 + (i * .23) % .38
        k.box((.16, .012, .014), (0, 0, 0), (STRAW_DARK, "#F5DB8F")[i % 2], 0,
              T(x, (-.283, .283)[i % 2], z) @ R("y", i * 29 % 50 - 25))
    return k


def hay_roll():
    k = Kit("hay_roll")
    m = T(0, .45, .58) @ R("x", 90)
    k.lathe([(.54, 0), (.58, .04), (.58, .86), (.54, .90)], STRAW, 18, m=m)
    for s, y in ((0, -.451), (1, .451)):
        for r, c in ((.46, STRAW_DARK), (.36, "#F0D078"), (.25, STRAW_DARK), (.14, "#F0D078")):
            k.cyl(r, .006 + (.46 - r) * .03, (0, 0, 0), c, 16, m=T(0, y, .58) @ R("x", -90 if s else 90))
    return k


def trough():
    k = Kit("trough")
    for s in (-1, 1):
        k.box((.10, .50, .10), (s * .52, 0, 0), "wood_dark", .012)
        k.box((.06, .46, .32), (s * .62, 0, .09), "wood", .010)
        k.box((1.20, .05, .32), (0, s * .21, .09), "wood_light", .010, R("x", 0))
    k.box((1.20, .40, .05), (0, 0, .09), "wood_dark", 0)
    k.top(-.60, .60, -.19, .19, .345, STRAW)
    for i in range(kit.sides(14, 5)):
        k.box((.20, .016, .016), (0, 0, 0), (STRAW_DARK, "#F5DB8F")[i % 2], 0,
              T(-.50 + (i * .31) % 1.0, -.14 + (i * .13) % .28, .345) @ R("z", i * 53) @ R("y", -12))
    return k


def barrel():
    """For rain."""
    k = Kit("barrel")
    k.lathe([(.27, 0), (.34, .24), (.36, .45), (.34, .66), (.29, .88), (.255, .88)],
            ["wood", "wood_light", "wood_light", "wood", "wood_dark"], 14, smooth=40, caps=(True, False))
    k.lathe([(.255, .88), (.255, .76)], "wood_dark", 14, caps=(False, False))
    k.cyl(.256, .01, (0, 0, .76), "#8FC9D6", 14)
    for z, low, high in ((.14, .314, .329), (.66, .344, .333)):
        k.lathe([(low, z), (high, z + .05)], "metal", 14, caps=(False, False))
    k.tube([(0, -.33, .16), (0, -.42, .16), (0, -.43, .11)], .022, "brass", 6)
    return k


def well():
    k = Kit("well")
    n = kit.sides(12, 8)
    for row in range(4):
        for i, (x, y, a) in enumerate(round_about(n, .52, row * math.pi / n)):
            k.box((.17, 1.06 * math.pi / n, .17), (0, 0, 0), ("#BDB3A6", "#CFC5B6", "#AFA598")[(i + row) % 3], .02,
                  T(x, y, row * .17) @ R("z", math.degrees(a)))
    k.cyl(.45, .02, (0, 0, .50), "#7FBCCB", 12)
    for s in (-1, 1):
        k.box((.10, .10, 1.75), (s * .56, 0, .10), "wood_dark", .014)
        k.box((1.50, .62, .05), (0, 0, 0), "coral", .012, T(0, s * .24, 1.90) @ R("x", -s * 34))
    k.tube([(-.56, 0, 1.30), (.70, 0, 1.30)], .05, "wood", 7)
    k.tube([(.70, 0, 1.30), (.70, 0, 1.12), (.80, 0, 1.12)], .018, "metal", 5)
    k.tube([(0, -.05, 1.30), (0, -.05, .98)], .012, "sand", 4)
    k.lathe([(.09, 0), (.12, .20), (.105, .20), (.10, .12)], "wood_light", 10, (0, -.05, .74))
    k.tube([(-.11, -.05, .94), (0, -.05, 1.02), (.11, -.05, .94)], .008, "metal", 4)
    return k


# ------------------------------------------------------------------ tools and ornaments
def wheelbarrow():
    k = Kit("wheelbarrow")
    k.lathe([(.15, -.035), (.185, -.035), (.185, .035), (.15, .035)], "ink", 14, m=T(0, -.62, .185) @ R("y", 90))
    k.cyl(.13, .03, (0, 0, -.015), "mustard", 10, m=T(0, -.62, .185) @ R("y", 90))
    for s in (-1, 1):
        k.tube([(s * .06, -.64, .19), (s * .20, -.20, .34), (s * .29, .85, .58)], .022, "wood_light", 6)
        k.tube([(s * .23, .28, .40), (s * .25, .34, 0)], .022, "metal", 5)
    tray = [kit.ring(0, y, z, a, b, 14, 5, .5) for y, z, a, b in ((.02, .36, .21, .32), (0, .62, .34, .50),
                                                                   (0, .62, .31, .47), (.02, .40, .19, .30))]
    k.loft(tray, ["accent", "accent_light", shade("accent", .7)], smooth=40)
    for i in range(5):
        k.ball(.10, ((i % 3 - 1) * .14, (i // 3 - .4) * .24, .55), "soil", 7, 3)
    return k


def tool_rack():
    """Rake, spade and fork lean on it."""
    k = Kit("tool_rack")
    for s in (-1, 1):
        k.box((.08, .08, 1.12), (s * .52, .10, 0), "wood_dark", .012)
        k.box((.08, .46, .08), (s * .52, .02, 0), "wood_dark", .012)
    for z in (.34, 1.0):
        k.box((1.14, .05, .10), (0, .06, z), "wood", .010)
    for i, c in enumerate(("coral", "mustard", "accent")):
        x = (i - 1) * .33
        m = T(x, -.05, 0) @ R("x", -4)
        k.tube([(0, 0, .30), (0, 0, 1.42)], .016, "wood_light", 6, m)
        if i == 1:
            k.box((.20, .022, .30), (0, 0, .02), "steel", .008, m, taper=.7)
        else:
            k.box((.26, .03, .04), (0, 0, .27), c, .006, m)
            for j in range(5):
                k.box((.016, .016, .20), ((j - 2) * .056, 0, .08), "steel", 0, m)
        k.box((.10, .03, .04), (0, 0, 1.40), c, .008, m)
    return k


def milk_can():
    k = Kit("milk_can")
    k.lathe([(.17, 0), (.185, .02), (.185, .40), (.11, .54), (.11, .62), (.14, .66), (.14, .69), (.05, .72)],
            ["steel", "steel", "steel", "steel", "metal", "steel", "steel"], 14, smooth=45)
    for s in (-1, 1):
        k.tube([(s * .17, 0, .42), (s * .25, 0, .47), (s * .14, 0, .56)], .014, "metal", 5)
    return k


def scarecrow():
    k = Kit("scarecrow")
    k.tube([(0, 0, 0), (0, 0, 1.75)], .035, "wood_dark", 6)
    k.tube([(-.70, 0, 1.28), (.70, 0, 1.28)], .030, "wood_dark", 6)
    k.loft([kit.ring(0, 0, z, a, b, 12, 3) for z, a, b in ((.62, .27, .17), (.95, .22, .14), (1.30, .26, .15),
                                                            (1.42, .10, .09))], "denim", smooth=60)
    for s in (-1, 1):
        k.tube([(s * .20, 0, 1.30), (s * .62, 0, 1.27)], [.095, .080], "coral", 8)
        for j in range(5):
            k.tube([(s * .60, 0, 1.27), (s * .78, .05 * (j - 2), 1.25 + .04 * (j % 2))], .010, STRAW, 3)
        k.box((.05, .02, .44), (s * .12, -.155, .94), "#3F5F86", .004)
    k.box((.14, .02, .14), (0, -.172, .74), "mustard", .006)
    for j, (x, y, a) in enumerate(round_about(9, .18)):
        k.tube([(x, y * .6, .66), (x * 1.2, y * .8, .50)], .014, STRAW, 3)
    k.ball(.17, (0, 0, 1.60), "sand", 10, 6)
    for s in (-1, 1):
        k.ball(.022, (s * .06, -.155, 1.63), "ink", 6, 3)
    k.lathe([(.022, 0), (.004, .09)], ORANGE, 6, m=T(0, -.15, 1.58) @ R("x", 90))
    k.tube([(-.06, -.155, 1.53), (0, -.165, 1.51), (.06, -.155, 1.53)], .008, "brick", 4)
    k.lathe([(.31, 0), (.31, .02), (.17, .03), (.13, .19), (.03, .22)], [STRAW, STRAW, STRAW, STRAW_DARK], 14,
            (0, 0, 1.69), 40, R("y", 0))
    k.lathe([(.172, .03), (.163, .07)], "brick", 14, (0, 0, 1.69), caps=(False, False))
    return k


def windmill():
    """As high as a man, and only for show."""
    k = Kit("windmill")
    for x, y, _ in round_about(4, .34, math.pi / 4):
        k.tube([(x, y, 0), (x * .25, y * .25, 1.70)], .024, "trim", 4)
    for z, r in ((.45, .36), (.95, .26)):
        p = [(x, y, z) for x, y, _ in round_about(4, r * .75, math.pi / 4)]
        k.tube(p + p[:1], .014, "trim", 4)
    k.box((.12, .26, .12), (0, 0, 1.68), "brick", .014)
    k.poly([(.26, .12), (.26, -.10), (0, 0)], .02, "brick", T(0, .13, 1.74) @ R("z", 90))
    n = kit.sides(10, 6)
    for i in range(n):
        k.box((.11, .012, .40), (0, 0, .08), ("coral", "cream")[i % 2], .004,
              T(0, -.17, 1.74) @ R("y", i * 360 / n) @ R("z", 24), taper=.5)
    k.cyl(.05, .05, (0, 0, 0), "mustard", 8, m=T(0, -.15, 1.74) @ R("x", 90))
    return k


# ------------------------------------------------------------------ the stall
def crate_of(k, x, y, z, colour, r=.055, tilt=-16):
    m = T(x, y, z) @ R("x", -tilt)
    k.box((.48, .34, .03), (0, 0, .003), "wood_dark", 0, m)
    for s in (-1, 1):
        k.box((.50, .02, .13), (0, s * .17, 0), "wood_light", .004, m)
        k.box((.02, .34, .13), (s * .24, 0, 0), "wood", .004, m)
    for i in range(kit.sides(12, 6)):
        k.ball(r, ((i % 4 - 1.5) * .11, (i // 4 - 1) * .10, .11), blend(colour, "cream", .12 * (i % 3)), 6, 4, m)
    return k


def stall(w=3.2):
    """The player stands at -Y, the seller behind the counter."""
    k = Kit("stall")
    for s in (-1, 1):
        k.box((.10, .10, 2.15), (s * (w / 2 - .05), -.55, 0), "wood_dark", .014)
        k.box((.10, .10, 2.60), (s * (w / 2 - .05), .95, 0), "wood_dark", .014)
    planks(k, (w - .10, .08, .86), "z", 13, (0, -.50, 0), tones=("#6F9C6A", "#7BA776", "#659160"))
    k.box((w + .04, .78, .06), (0, -.30, .86), "wood_light", .014)
    stripes = 8
    for i in range(stripes):                   # the awning
        x0, x1 = -w / 2 - .15 + i * (w + .3) / stripes, -w / 2 - .15 + (i + 1) * (w + .3) / stripes
        c = ("#6F9C6A", "cream")[i % 2]
        both_sides(k, [(x0, -1.05, 2.02), (x1, -1.05, 2.02), (x1, 1.05, 2.68), (x0, 1.05, 2.68)], c)
        fall = [(x0, -1.05, 2.02), (x0 + .07, -1.06, 1.82), (x1 - .07, -1.06, 1.82), (x1, -1.05, 2.02)]
        k.add([*fall, *[(x, y + .004, z) for x, y, z in fall[::-1]]], [(0, 1, 2, 3), (4, 5, 6, 7)], c)
    for i, (c, r) in enumerate(((APPLE, .055), (ORANGE, .058), ("#8FBF6E", .062), (CORN, .050), ("plum", .045))):
        crate_of(k, (i - 2) * .57, -.38, .95, c, r)
    return k


PIECES = dict(farm=dict(
    rail_fence=rail_fence, gate=farm_gate, pumpkins=pumpkins, cabbages=cabbages, corn=corn, apple_tree=apple_tree,
    berry_bush=berry_bush, sunflowers=sunflowers, lavender=lavender, coop=coop, beehive=beehive, kennel=kennel,
    hay_bale=hay_bale, hay_roll=hay_roll, trough=trough, barrel=barrel, well=well, wheelbarrow=wheelbarrow,
    tool_rack=tool_rack, milk_can=milk_can, scarecrow=scarecrow, windmill=windmill, stall=stall))
