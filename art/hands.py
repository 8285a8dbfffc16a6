"""What the player holds in the camp, better to look at from behind and from close by: the air rifle and its parts, a
hammer, a knife, a hand that carries from below; and what is easily mistaken for something else in the pack.

A tool points to -Y or stands along Z, and its origin is where the right hand
grips it.  The rifle's magazine hangs at 0, -.125, .020, and its muzzle is at 0, -.516, .066.
"""
import math
import numpy as np
import kit
import woodland
from kit import Kit, R, T, blend, rgb
from tools import SCOPE_AT, shaft

AHEAD = R("x", 90)                             # local z looks ahead, local y up
SIGHTS = .118                                  # how high above the grip the eye looks along the open sights
GLASS = .046                                   # the scope's axis above its foot


def hull(k, rows, colour, n=12, smooth=62, m=None):
    """A rounded body that runs ahead; rows: (ahead, half width, low, high, squareness)."""
    m = AHEAD if m is None else m @ AHEAD
    return k.loft([kit.ring(0, (lo + hi) / 2, a, w, (hi - lo) / 2, n, p, .5) for a, w, lo, hi, p in rows], colour,
                  smooth=smooth, m=m)


# ------------------------------------------------------------------ the air rifle
def rear_sight():
    """Sits where the scope does while there is none: its foot is the origin, its notch stands nearer to the eye."""
    k, top, back = Kit("rear_sight"), SIGHTS - SCOPE_AT[2], .062
    hull(k, [(-back - .008, .0135, .001, .0125, 4), (-back + .006, .0150, 0, .0150, 4), (.010, .0150, 0, .0125, 4),
             (.030, .0125, 0, .0100, 4)], "metal", 8, 45)
    w, gap, low = .0260, .0120, .009
    k.poly([(-w + .004, low - top), (w - .004, low - top), (w, -.013), (w, 0), (gap, 0), (gap * .80, -.0140),
            (-gap * .80, -.0140), (-gap, 0), (-w, 0), (-w, -.013)], .009, "metal", T(0, back, top))
    for s in (-1, 1):                          # two dots, so that the eye finds it
        k.lathe([(.0034, 0), (.0024, .0010)], "cream", 8, m=T(s * .0190, back + .0045, top - .0052) @ R("x", -90))
    return k


def front_sight(k, at, top):
    """A bright post with a third dot: it fills a good third of the notch."""
    k.poly([(-.0085, .076 - top), (.0085, .076 - top), (.0048, -.012), (.0044, 0), (-.0044, 0), (-.0048, -.012)], .010,
           "coral", T(0, -at, top))
    k.lathe([(.0032, 0), (.0022, .0010)], "cream", 8, m=T(0, .005 - at, top - .0052) @ R("x", -90))
    return hull(k, [(at - .024, .0085, .072, .080, 3), (at, .0095, .072, .0865, 3), (at + .010, .0095, .072, .0865, 3)],
                "metal", 8, 50)


def air_rifle():
    """0.80 m, toy-like.  Its comb falls away from the eye, so that nothing of it is cut off in view."""
    k = Kit("air_rifle")
    hull(k, [(-.066, .014, .024, .060, 2.6), (-.058, .0205, .014, .074, 3), (-.030, .0250, .008, .086, 3.4),
             (.192, .0250, .006, .087, 3.4), (.204, .0205, .012, .082, 3)], "accent", 14)
    hull(k, [(.186, .017, .006, .050, 3), (.198, .0235, -.002, .055, 3), (.270, .0250, -.005, .056, 3),
             (.352, .0215, .004, .055, 3), (.368, .014, .014, .050, 2.6)], ["wood_light"], 12)
    barrel = T(0, 0, .066) @ AHEAD
    k.lathe([(.0150, .19), (.0140, .468)], "metal", 12, m=barrel)
    k.lathe([(.0172, .376), (.0186, .380), (.0186, .392), (.0172, .396)], "mustard", 12, m=barrel)
    k.lathe([(.0185, .456), (.0245, .464), (.0245, .506), (.0205, .516), (.0120, .516), (.0105, .492)],
            ["flame"] * 4 + ["ink"], 14, m=barrel)
    k.lathe([(.0258, .476), (.0258, .486)], "cream", 14, m=barrel)
    hull(k, [(.036, .0105, .082, .096, 5), (.164, .0105, .082, .096, 5)], "metal", 8, 40)              # rail
    front_sight(k, .440, SIGHTS)
    for s in (-1, 1):
        k.box((.005, .205, .0105), (s * .0242, -.080, .030), "cream", .002)
        k.lathe([(.0060, 0), (.0045, .0020)], "mustard", 8, m=T(s * .0248, .012, .056) @ R("y", 90 * s))
    k.loft([kit.ring(x, 0, z, w, .0170, 10, 2.8) for z, x, w in ((-.104, -.004, .018), (-.095, -.004, .0255),
                                                                 (-.050, 0, .0235), (0, .002, .0235),
                                                                 (.030, .004, .027))],
           ["wood_dark", "wood"], smooth=65, m=R("z", -90) @ R("y", 16))
    hull(k, [(-.290, .015, -.110, -.034, 2.6), (-.284, .0225, -.118, -.027, 2.8), (-.262, .0235, -.115, -.022, 2.8)],
         "coral")
    hull(k, [(-.264, .0225, -.113, -.023, 2.8), (-.200, .0220, -.083, .002, 2.6), (-.130, .0195, -.048, .027, 2.4),
             (-.080, .0175, -.012, .046, 2.3), (-.050, .0180, .006, .060, 2.4)], ["wood_light"])
    k.tube([(0, -.026, .008), (0, -.034, -.030), (0, -.056, -.040), (0, -.080, -.034), (0, -.092, .008)], .0050,
           "metal", 6)
    return k.tube([(0, -.050, .010), (0, -.056, -.012), (0, -.064, -.022)], .0055, "coral", 6)


def bolt():
    """Stays back, towards +Y, while the rifle is empty."""
    k = Kit("bolt")
    k.lathe([(.0075, -.012), (.0065, .016)], "metal", 8, m=R("y", 90))
    return k.ball(.0115, (.022, 0, 0), "coral", 9, 6)


def cap():
    """What a pellet sat in; it flies out of the side."""
    return Kit("cap").lathe([(.0055, -.006), (.0065, -.005), (.0065, .006), (.0040, .006), (.0040, 0), (0, 0)], "coral", 8,
                            m=R("x", 90))


def scope():
    """Its foot is the origin.  `rear_sight` comes off for it."""
    k, m = Kit("scope"), T(0, 0, GLASS) @ AHEAD
    k.lathe([(.0205, -.090), (.0235, -.086), (.0235, -.076), (.0225, -.072), (.0215, -.050), (.0150, -.034),
             (.0150, .036), (.0230, .064), (.0250, .100), (.0262, .104), (.0262, .116), (.0225, .118), (.0215, .108)],
            ["coral", "coral", "coral"] + ["metal"] * 6 + ["coral", "coral", "ink"], 14, m=m, smooth=45)
    k.lathe([(.0216, .1082), (.012, .1105), (.001, .1115)], ["sky", "#B5DBEF"], 14, m=m, smooth=80)
    k.lathe([(.0206, .0900), (.013, .0912), (.001, .0918)], ["sky", "#B5DBEF"], 14,
            m=T(0, 0, GLASS) @ R("x", -90), smooth=80)
    for a in (-.026, .026):
        hull(k, [(a - .009, .0150, -.002, .014, 5), (a + .009, .0150, -.002, .014, 5)], "metal", 8, 40)
        hull(k, [(a - .006, .0085, .008, GLASS - .008, 4), (a + .006, .0085, .008, GLASS - .008, 4)], "metal", 8, 40)
        k.lathe([(.0150, a - .007), (.0178, a - .006), (.0178, a + .006), (.0150, a + .007)], "accent", 12, m=m,
                caps=(False, False))
    k.lathe([(.0110, 0), (.0110, .011), (.0085, .014)], "mustard", 8, (0, 0, GLASS + .012))
    return k.lathe([(.0110, 0), (.0110, .011), (.0085, .014)], "mustard", 8, m=T(-.012, 0, GLASS) @ R("y", -90))


def magazine():
    """A drum of pellets; it hangs from the origin."""
    k, m = Kit("magazine"), T(0, 0, -.046) @ R("y", 90)
    hull(k, [(-.017, .0125, -.026, .010, 5), (.017, .0125, -.026, .010, 5)], "metal", 8, 40)
    k.lathe([(.0300, -.0200), (.0350, -.0150), (.0350, -.0060), (.0362, -.0050), (.0362, .0050), (.0350, .0060),
             (.0350, .0150), (.0300, .0200)],
            ["coral", "coral", "coral", "mustard", "coral", "coral", "coral"], 16, m=m, smooth=45)
    for s in (-1, 1):
        side = T(s * .0196, 0, -.046) @ R("y", 90 * s)
        k.lathe([(.0090, 0), (.0090, .0022), (.0060, .0034)], "mustard", 10, m=side)
        for i in range(6):                     # how many are left
            a = i * math.pi / 3 + .5
            k.lathe([(.0052, 0), (.0036, .0018)], "cream", 6, m=side @ T(.0190 * math.cos(a), .0190 * math.sin(a), 0))
    return k


def magazine_lying():
    """As it lies on the ground."""
    return Kit("magazine_lying").put(magazine(), T(-.046, 0, .023) @ R("y", -90))


# ------------------------------------------------------------------ the cork gun
def cork_gun():
    """0.5 m, for the youngest: a wide barrel, a ring to pull, and a cork on a string."""
    k, barrel = Kit("cork_gun"), T(0, 0, .056) @ AHEAD
    hull(k, [(-.200, .0180, -.082, -.012, 2.6), (-.190, .0230, -.086, -.008, 2.8), (-.120, .0200, -.046, .020, 2.4),
             (-.050, .0190, .004, .052, 2.4)], ["coral", "wood_light", "wood_light"])
    hull(k, [(-.056, .0190, .012, .066, 3), (-.044, .0260, .004, .080, 3.2), (.060, .0260, .004, .080, 3.2),
             (.074, .0200, .012, .074, 3)], "mustard", 14)
    k.lathe([(.0205, .060), (.0205, .250), (.0265, .262), (.0265, .288), (.0215, .292), (.0185, .292), (.0180, .262)],
            ["accent", "accent", "cream", "cream", "cream", "ink"], 14, m=barrel)
    k.lathe([(.0212, .150), (.0212, .164)], "cream", 14, m=barrel)
    k.loft([kit.ring(x, 0, z, w, .0165, 10, 2.8) for z, x, w in ((-.098, -.004, .018), (-.090, -.004, .0245),
                                                                 (-.045, 0, .0225), (.020, .003, .0250))],
           "wood", smooth=65, m=R("z", -90) @ R("y", 16))
    k.tube([(0, -.026, .008), (0, -.036, -.030), (0, -.080, -.034), (0, -.092, .010)], .0050, "coral", 6)
    return k.tube([(0, -.050, .010), (0, -.056, -.012), (0, -.064, -.022)], .0055, "coral", 6)


def cork():
    return Kit("cork").lathe([(.0170, -.018), (.0190, -.006), (.0215, .020), (.0190, .024)], "cut", 12, m=AHEAD,
                             smooth=40)


def cork_string():
    """One metre ahead; the game makes it as long as the cork is out."""
    return Kit("string").tube([(0, 0, 0), (0, -1, 0)], .0014, "cream", 4)


# ------------------------------------------------------------------ tools
def hammer():
    """0.34 m; its face looks ahead, its claw back."""
    k = Kit("hammer")
    shaft(k, [(-.125, .004, .70), (-.117, .005, 1.16), (-.085, .004, 1.14), (-.02, 0, 1.0), (.08, 0, .88),
              (.185, 0, .84), (.222, 0, .86)], .0140, .0185, ["accent", "accent", "accent", "wood", "wood", "wood"], 10)
    k.loft([kit.ring(0, .003, z, .0158 * g, .0212 * g, 10, 2.4) for z, g in ((-.070, .96), (-.067, 1.04), (-.057, 1.04),
                                                                             (-.054, .92))], "mustard", smooth=60)
    k.box((.012, .020, .006), (0, 0, .221), "wood_dark", .002)
    up = T(0, 0, .196)
    hull(k, [(-.026, .0165, -.021, .021, 4), (-.021, .0195, -.024, .024, 4), (.021, .0195, -.024, .024, 4),
             (.026, .0165, -.021, .021, 4)], "#5B5C66", 12, 45, up)
    k.lathe([(.0150, .022), (.0145, .044), (.0215, .052), (.0225, .056), (.0225, .072), (.0195, .077)],
            ["#5B5C66", "#5B5C66", "coral", "coral", "steel"], 14, m=up @ AHEAD, smooth=45)
    for s in (-1, 1):                          # two prongs, bent down
        rings = []
        for y, z, w, h, out in ((.018, 0, .0085, .0190, .0090), (.046, .003, .0082, .0140, .0100),
                                (.072, -.004, .0072, .0090, .0125), (.094, -.020, .0058, .0050, .0150),
                                (.104, -.031, .0040, .0022, .0160)):
            rings.append([(s * out + x, y, z + q) for x, q in ((-w, -h), (-w, h), (w, h), (w, -h))])
        k.loft(rings, ["#5B5C66", "#5B5C66", "steel", "steel"], smooth=40, m=up)
    return k


def knife():
    """0.26 m; its edge looks ahead, its point up."""
    k = Kit("knife")
    shaft(k, [(-.068, .006, .62), (-.062, .006, 1.10), (-.046, .004, 1.16), (-.010, -.001, .94), (.024, .001, 1.02),
              (.046, 0, .90)], .0125, .0185, ["coral", "coral", "wood", "wood", "wood"], 10)
    for z in (-.022, .016):
        for s in (-1, 1):
            k.lathe([(.0042, 0), (.0030, .0016)], "mustard", 8, m=T(s * .0118, 0, z) @ R("y", 90 * s))
    k.box((.030, .056, .010), (0, 0, .045), "mustard", .004)
    spine = [(.0165, .054), (.0170, .125), (.0120, .158), (-.0030, .194)]          # y, z; the point last
    belly = [(-.0175, .054), (-.0215, .108), (-.0195, .152), (-.0050, .195)]
    ridge = [(-.0020, .054), (-.0025, .110), (-.0030, .154), (-.0040, .195)]
    v, t = [], .0042
    for (a, z), (c, q), (b, y) in zip(spine, belly, ridge):
        thin = .15 if z > .18 else 1
        v += [(-t * thin, a, z), (t * thin, a, z), (t * thin, b, y), (0, c, q), (-t * thin, b, y)]
    f, tones = [], []
    for i in range(3):
        for j, tone in enumerate(("#8F999E", "#B4BFC2", "#E3EAEA", "#E3EAEA", "#B4BFC2")):
            p, q = i * 5 + j, i * 5 + (j + 1) % 5
            f.append((p, p + 5, q + 5, q))
            tones.append(tone)
    f += [(0, 1, 2, 3, 4), (19, 18, 17, 16, 15)]
    return k.add(v, f, tones + ["#B4BFC2"] * 2, smooth=20)


# ------------------------------------------------------------------ hands
def skin_tone(low=.86, high=1.06):
    def tone(v):
        t = np.clip((v[:, 2:] + .05) / .10, 0, 1)
        c = np.tile(rgb("skin"), (len(v), 1)).astype(float)
        c[:, :3] *= low + (high - low) * t
        return c
    return tone


def arm(k, rows, drop, u, n=12, colour=None):
    """A wrist that bends down by `drop`; rows: (how far behind the knuckles, aside, half width, half height)."""
    steps = np.arange(-.040, .70, .002)
    bend = np.radians(drop * np.clip((steps - .016) / .060, 0, 1))
    way = np.cumsum(np.stack([np.cos(bend), -np.sin(bend)], 1) * .002, 0) - (.040, 0)
    rings = []
    for far, aside, rx, rz in rows:
        a, r = np.interp(far, steps, bend), kit.ring(0, 0, 0, rx, rz, n, 2.4)
        y, z = (np.interp(far, steps, way[:, i]) for i in (0, 1))
        rings.append(np.stack([u * aside + r[:, 0], y - r[:, 1] * math.sin(a), z - r[:, 1] * math.cos(a)], 1))
    return k.loft(rings, colour or skin_tone(), smooth=80)


def finger(k, path, rs):
    """Ends round, without an edge."""
    a, b = (np.asarray(p, float) for p in path[-2:])
    tip = b + (b - a) / np.linalg.norm(b - a) * rs[-1] * .55
    k.tube([*path, tip], [*rs, rs[-1] * .45], skin_tone(), 8)
    k.parts[-1]["s"] = 89


LOG_GIRTH = 1.9                                # of what is carried in both arms


def hand_grip(side=1, drop=46, trigger=False, girth=1.0, sleeve="main", cuff="second"):
    """Closed around the Z axis at the origin, its forearm behind and `drop` degrees down; 1 is the right one.

    `girth` opens it for something thicker, whose middle then lies further ahead and aside."""
    k, u = Kit("hand_grip"), -side
    arm(k, [(-.012, .0300, .0070, .0330), (-.002, .0285, .0120, .0410), (.016, .0120, .0250, .0440),
            (.038, .0030, .0290, .0420), (.066, .0050, .0255, .0330), (.095, .0095, .0235, .0270),
            (.170, .0220, .0275, .0300)], drop, u)
    around = np.radians(np.linspace(0, 230 / girth, 7) - 30)
    bent = np.stack([u * .0290 * np.cos(around), -.0330 * np.sin(around)], 1)
    bent = bent[0] + girth * (bent - bent[0])
    for i, z in enumerate((.0225, .0015, -.0195, -.0395)):
        r = (.0118, .0124, .0120, .0108)[i]
        if trigger and i == 0:
            path = [(u * .026, .010, z), (u * .0300, -.016, z + .006), (u * .0260, -.040, z + .012),
                    (u * .0150, -.056, z + .014), (u * .0020, -.060, z + .013), (-u * .0040, -.058, z + .013)]
            finger(k, path[:-1], [r, r, r * .95, r * .88, r * .78])
        else:
            finger(k, [(x, y, z) for x, y in bent],
                   [r * .7, r, r * 1.02, r * 1.02, r, r, r * .86])  # its root stays below the hand's back
    thumb = [(-u * .004, .036, .022), (-u * .018, .028, .036), (-u * .0285, .010, .0425), (-u * .0300, -.010, .0420),
             (-u * .0245, -.026, .0405), (-u * .0170, -.034, .0395)]
    if girth > 1:
        thumb = thumb[:2] + [(-u * (.030 + i * .011), .024 - i * .005, .042 + i * .004) for i in range(4)]
    finger(k, thumb, [.0170, .0165, .0145, .0130, .0118, .0092])
    return arm(k, [(.135, .0150, .0290, .0320), (.138, .0155, .0370, .0400), (.187, .0240, .0395, .0425),
                   (.193, .0250, .0360, .0390), (.30, .046, .0450, .0490), (.45, .078, .0560, .0600),
                   (.63, .116, .0650, .0690)], drop, u, 12, [cuff, cuff, cuff, sleeve])


def hand_under(side=-1, wide=1.0, sleeve="main", cuff="second"):
    """Carries something that runs ahead through the origin; the forearm comes from behind and below.  -1 is the left.

    Its palm lies below, four fingers come up the inner side and the thumb up the outer one: `wide` apart."""
    k, s = Kit("hand_under"), side * wide      # the left hand's thumb is at the left, which is +X
    n, tone = 12, skin_tone()
    rows = [(.052, .0240, .0150, -.046), (.034, .0330, .0185, -.046), (.004, .0375, .0185, -.044),
            (-.028, .0370, .0170, -.042), (-.046, .0300, .0130, -.041)]
    k.loft([np.stack([r[:, 0] * wide + s * .002, np.full(len(r), y), z - r[:, 1]], 1) for y, rx, rz, z in rows[::-1]
            for r in (kit.ring(0, 0, 0, rx, rz, n, 2.6),)], tone, smooth=80)
    for i in range(4):
        y, r = -.036 + i * .0205, (.0112, .0120, .0122, .0114)[i]
        up = (-.006, 0, 0, -.004)[i]
        finger(k, [(s * .014, y, -.046), (s * .034, y, -.038), (s * .0415, y - .001, -.014),
                   (s * .0385, y - .002, .008 + up), (s * .0315, y - .002, .018 + up)],
               [r, r * 1.05, r, r * .94, r * .78])
    finger(k, [(-s * .016, .030, -.044), (-s * .034, .016, -.032), (-s * .0405, -.004, -.012),
               (-s * .0385, -.022, .006), (-s * .0345, -.032, .013)], [.0165, .0160, .0135, .0118, .0092])
    m = T(0, .040, -.050) @ R("z", side * 14) @ R("x", -30)
    k.loft([np.stack([r[:, 0], np.full(len(r), y), -r[:, 1]], 1) for y, rx, rz in
            ((-.020, .026, .0165), (.010, .0265, .0200), (.050, .0255, .0225), (.110, .0290, .0270))
            for r in (kit.ring(0, 0, 0, rx, rz, n, 2.4),)], tone, smooth=80, m=m)
    sl = [(.060, .0300, .0290), (.064, .0375, .0360), (.112, .0400, .0385), (.118, .0365, .0350), (.22, .046, .045),
          (.36, .056, .056), (.56, .066, .066)]
    return k.loft([np.stack([r[:, 0], np.full(len(r), y), -r[:, 1]], 1) for y, rx, rz in sl
                   for r in (kit.ring(0, 0, 0, rx, rz, 14, 2.2),)], [cuff, cuff, cuff, sleeve], smooth=70, m=m)


def open_hand(skin="skin", sleeve="main", cuff="second"):
    """The right hand held up to wave: its palm looks to -Y, and the forearm leaves downwards."""
    k = Kit("hand_open")
    k.loft([kit.ring(x, 0, z, rx, ry, 12, 2.5) for x, z, rx, ry in
            ((0, -.075, .027, .021), (0, -.045, .032, .021), (0, -.010, .040, .020), (0, .030, .043, .018),
             (0, .050, .040, .015))], skin, smooth=80)
    for x, lean, long, r in ((.031, .14, .072, .0112), (.0105, .04, .084, .0118), (-.0105, -.05, .079, .0115),
                             (-.0305, -.17, .062, .0100)):
        path = [(x + math.sin(lean) * t * long, -.006 * t * t, .040 + math.cos(lean) * t * long)
                for t in (0, .35, .7, .92, 1)]
        k.tube(path, [r, r * 1.02, r * .95, r * .8, r * .35], skin, 8)
    k.tube([(.022, -.004, -.030), (.046, -.010, .000), (.062, -.014, .026), (.069, -.014, .040), (.071, -.014, .046)],
           [.0170, .0150, .0130, .0095, .0040], skin, 8)
    k.loft([kit.ring(0, y, z, rx, ry, 12, 2.3) for z, y, rx, ry in
            ((-.17, .008, .033, .028), (-.12, .004, .029, .024), (-.075, 0, .027, .021))], skin, (False, False), 80)
    return k.loft([kit.ring(0, y, z, rx, ry, 14, 2.2) for z, y, rx, ry in
                   ((-.56, .045, .066, .062), (-.32, .02, .050, .045), (-.196, .009, .039, .034),
                    (-.190, .009, .043, .038), (-.144, .005, .041, .036), (-.140, .005, .033, .028))],
                  [sleeve, sleeve, cuff, cuff, cuff], smooth=70)


# ------------------------------------------------------------------ what must not look alike in the pack
def pellets():
    """A small flat tin of them, its lid beside it."""
    k = Kit("pellets")
    k.lathe([(.0320, 0), (.0350, .003), (.0350, .016), (.0362, .018), (.0340, .020), (.0325, .014), (0.001, .014)],
            ["accent", "cream", "accent", "accent", "metal", "metal"], 14, smooth=45)
    for i in range(14):
        a, r = i * 2.4, .0074 * math.sqrt(i)
        k.lathe([(.0068, 0), (.0056, .0044), (.0010, .0068)], "steel", 6, (r * math.cos(a), r * math.sin(a), .0155), 80,
                caps=(False, True))
    lid = T(.047, .010, .0205) @ R("y", -34)
    k.lathe([(.0335, -.0040), (.0372, -.0040), (.0372, .0030), (.0345, .0050), (.0230, .0052),
             (.0220, .0060), (.001, .0060)],
            ["accent", "accent", "accent", "accent", "mustard", "mustard"], 14, m=lid, smooth=45)
    return k


def meat_raw():
    """A steak: flat, pink, with a white rim and a bone."""
    k = Kit("meat_raw")
    out = [(-.105, -.020), (-.090, -.056), (-.040, -.072), (.020, -.062), (.064, -.050), (.104, -.020), (.108, .022),
           (.078, .054), (.030, .058), (-.020, .050), (-.066, .046), (-.098, .020)]
    out, after = np.array(out), np.roll(out, -1, 0)
    out = np.stack([out * .75 + after * .25, out * .25 + after * .75], 1).reshape(-1, 2)     # its corners cut
    n = len(out)

    def layer(q, z):
        return np.c_[out * q, np.full(n, z)]
    k.loft([layer(.93, 0), layer(1, .008), layer(1, .026), layer(.94, .034), layer(.83, .034), layer(.81, .0325)],
           ["#D9605C", "#F6E3D6", "#F6E3D6", "#F6E3D6", "#F6E3D6"], (True, False), 50)
    k.loft([layer(.81, .0325), layer(.74, .037), layer(.30, .039), layer(.02, .039)], ["#E0716C", "#D9605C", "#D9605C"],
           (False, True), 70)
    for pts in ([(-.062, -.024), (-.030, -.030), (.004, -.022)], [(.020, .030), (.050, .024), (.074, .002)],
                [(-.030, .022), (-.006, .030)]):
        k.tube([(x, y, .0375) for x, y in pts], [.0035] * len(pts), "#F3B5A6", 5)
    k.lathe([(.0165, .030), (.0165, .043), (.0135, .046), (.0085, .046), (.0070, .042)],
            ["cream", "cream", "cream", "#C98249"], 10, (.040, -.014, 0), 45)
    return k


def berries():
    """A heap of blue ones with their leaves, unlike an apple, which is red and alone."""
    k = Kit("berries")
    for a in (-20, 60, 200):
        woodland.blade(k, (0, 0, .004), a, .098, .020, .022, blend("leaf", "grass_light", .25), 5)
    spots = [(0, 0, .052)] + [(.024 * math.cos(a), .024 * math.sin(a), .034) for a in np.radians((0, 120, 240))] + \
            [(.040 * math.cos(a), .040 * math.sin(a), .018) for a in np.radians(range(30, 390, 60))]
    for i, at in enumerate(spots):
        k.ball(.0195, at, ("#5A5FA8", "#6E6BB8", "plum")[i % 3], 7, 4)
        if i < 4:
            k.lathe([(.0066, 0), (.0050, .0016)], "#3E3F78", 6, (at[0] * 1.12, at[1] * 1.12, at[2] + .0175))
    return k


def bottle():
    k = Kit("bottle")
    k.lathe([(.034, 0), (.040, .006), (.040, .050), (.041, .052), (.041, .092), (.040, .094), (.040, .128), (.034, .146),
             (.017, .158), (.017, .172)],
            ["accent", "accent", "cream", "cream", "cream", "accent", "accent", "accent", "accent"], 14, smooth=50)
    return k.cyl(.019, .026, (0, 0, .166), "wood_dark", 10, .003)


def plank():
    k = Kit("plank")
    k.box((.13, .62, .030), (0, 0, .015), "wood_light", .005)
    for x in (-.030, .022):
        k.box((.006, .50, .002), (x, 0, .030), "wood", 0)
    return k


def rope():
    """A coil, its end beside it."""
    k = Kit("rope")
    turns = np.linspace(0, 4 * 2 * math.pi, 57)
    path = [((.085 + .012 * math.sin(a / 4)) * math.cos(a), (.085 + .012 * math.sin(a / 4)) * math.sin(a),
             .012 + .0026 * a) for a in turns]
    return k.tube(path + [(.125, .035, .060), (.150, .075, .022), (.165, .130, .011)], .012, "mustard", 6)


def cloth():
    """Folded twice."""
    k = Kit("cloth")
    for i, (w, d) in enumerate(((.22, .17), (.215, .165), (.212, .168))):
        k.box((w, d, .020), (.002 * i, 0, .010 + .021 * i), ("rose", "coral")[i % 2], .008)
    return k


def bandage():
    """A roll with a red cross."""
    k = Kit("bandage")
    k.lathe([(.030, 0), (.034, .004), (.034, .056), (.030, .060), (.010, .058)], "cream", 16, smooth=50)
    for size in ((.030, .010, .002), (.010, .030, .002)):
        k.box(size, (0, 0, .0605), "brick", 0)
    return k.box((.060, .004, .052), (.030, -.032, .004), "cream", .001)


PIECES = dict(
    air_rifle=dict(air_rifle=air_rifle, bolt=bolt, scope=scope, rear_sight=rear_sight, magazine=magazine,
                   magazine_lying=magazine_lying, cap=cap),
    cork_gun=dict(cork_gun=cork_gun, cork=cork, string=cork_string),
    hand_tools=dict(hammer=hammer, knife=knife),
    hands=dict(right=lambda: hand_grip(drop=18), left=lambda: hand_grip(-1, 18), right_low=hand_grip,
               left_low=lambda: hand_grip(-1), trigger=lambda: hand_grip(trigger=True), under=hand_under,
               palm=lambda: hand_under(1, 1.3), right_open=open_hand,
               right_wide=lambda: hand_grip(1, 18, girth=LOG_GIRTH),
               left_wide=lambda: hand_grip(-1, 18, girth=LOG_GIRTH)),
    finds=dict(pellets=pellets, meat_raw=meat_raw, berries=berries, bottle=bottle, plank=plank, rope=rope, cloth=cloth,
               bandage=bandage))
