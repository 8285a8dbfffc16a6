"""How people move: every clip is a function of time that places hips, feet and hands; limbs are solved from them.

Feet and hands are aimed in the model's own metres (the rest figure of people.BONES), so a foot that should stand
still does, whatever the hips are doing.
"""
import math
import numpy as np
from kit import R
from people import BONES, NAMES, WHOLE

FPS = 30
AT = {b: np.array(a, float) for b, (_, a) in BONES.items()}
SIDE = dict(L=1, R=-1)
ANKLE = AT["footL"][2]
BACK = .035                                   # a walker leaves his feet a little behind him
HEEL, BALL = .060, -.105                      # where a shoe touches the floor, measured from the ankle


def turn(x=0, y=0, z=0):
    return (R("z", z) @ R("y", y) @ R("x", x))[:3, :3]


def unit(v):
    return v / max(np.linalg.norm(v), 1e-9)


# ------------------------------------------------------------------ easing between keys
def track(keys, t, loop=None):
    """Smooth curve through {time: value}; a loop's last key joins its first."""
    ts = sorted(keys)
    v = [np.atleast_1d(np.asarray(keys[k], float)) for k in ts]
    if loop:
        t %= loop
        ts = [ts[-1] - loop, *ts, ts[0] + loop]
        v = [v[-1], *v, v[0]]
    i = int(np.clip(np.searchsorted(ts, t, "right") - 1, 0, len(ts) - 2))
    span = ts[i + 1] - ts[i]
    u = min(max((t - ts[i]) / span, 0), 1)

    def slope(k):                              # flat at turning points, so nothing overshoots its key
        a, b = (k - 1, k + 1)
        if loop:
            a, b = (a if a >= 0 else len(ts) - 3), (b if b < len(ts) else 2)
        elif a < 0 or b >= len(ts):
            return np.zeros_like(v[0])
        d0, d1 = v[k] - v[a], v[b] - v[k]
        h0 = ts[k] - ts[k - 1] if k > 0 else ts[a + 1] - ts[a]
        h1 = ts[k + 1] - ts[k] if k < len(ts) - 1 else ts[b] - ts[b - 1]
        s0, s1 = d0 / h0, d1 / h1
        return np.where(s0 * s1 > 0, 2 * s0 * s1 / np.where(s0 + s1 == 0, 1, s0 + s1), 0)
    m0, m1 = slope(i) * span, slope(i + 1) * span
    out = ((2 * u ** 3 - 3 * u * u + 1) * v[i] + (u ** 3 - 2 * u * u + u) * m0 + (3 * u * u - 2 * u ** 3) * v[i + 1]
           + (u ** 3 - u * u) * m1)
    return out if len(out) > 1 else float(out[0])


def wave(t, period, late=0.0):
    return math.sin(2 * math.pi * (t / period - late))


# ------------------------------------------------------------------ solving a pose
def reach(root, target, upper, lower, hinge_sign, pole):
    """Two bones from `root` to `target`, the middle joint pushed towards `pole`: world turns of both."""
    a, b = np.linalg.norm(upper), np.linalg.norm(lower)
    to = target - root
    d, full = max(np.linalg.norm(to), abs(a - b) + .02), (a + b) * .9985
    # an arm straightens gently instead of snapping; feet must land true
    soft = full * (.92 if hinge_sign > 0 else .995)
    if d > soft:
        d = soft + (full - soft) * (1 - math.exp((soft - d) / (full - soft)))
    along = unit(to)
    out = unit(pole - along * (pole @ along))
    x = (a * a - b * b + d * d) / (2 * d)
    mid = along * x + out * math.sqrt(max(a * a - x * x, 0))
    hinge = unit(np.cross(along, out)) * hinge_sign

    def frame(direction, axis):
        f = unit(direction)
        s = unit(axis - f * (axis @ f))
        return np.stack([s, f, np.cross(s, f)], 1)
    side = np.array((1., 0, 0))
    return [frame(new, hinge) @ frame(old, side).T for new, old in ((mid, upper), (along * d - mid, lower))]


def solve(pose):
    """pose -> ({bone: turn against its parent}, hips offset).

    Bones take degrees about the model's axes (x: nod or swing, forward is negative for a limb; y: lean; z: twist).
    "move" shifts the hips.   "soleL" is dict(at, pitch, yaw) for the ankle and
    "palmL" dict(at, pole, turn) for the wrist: then the limb is solved to get there."""
    g, at, local = {}, {}, {}
    for b, (parent, _) in BONES.items():
        s = b[-1]
        if parent:
            at[b] = at[parent] + g[parent] @ (AT[b] - AT[parent])
        else:
            at[b] = AT[b] + np.array(pose.get("move", (0, 0, 0)))
        if b in g:
            continue
        if b[:-1] == "thigh" and "sole" + s in pose:
            f = pose["sole" + s]
            yaw = math.radians(f.get("yaw", 0))
            pole = np.array((math.sin(yaw) + f.get("knee", 0) * SIDE[s], -math.cos(yaw), 0))
            g[b], g["shin" + s] = reach(at[b], np.array(f["at"], float), AT["shin" + s] - AT[b],
                                        AT["foot" + s] - AT["shin" + s],
                                        -1, pole)
            g["foot" + s] = turn(f.get("pitch", 0), 0, f.get("yaw", 0))
        elif b[:-1] == "arm" and "palm" + s in pose:
            p = pose["palm" + s]
            pole = np.array(p.get("pole", (.45, .5, -.8))) * (SIDE[s], 1, 1)
            g[b], g["fore" + s] = reach(at[b], np.array(p["at"], float), AT["fore" + s] - AT[b],
                                        AT["hand" + s] - AT["fore" + s],
                                        1, pole)
            g["hand" + s] = g["fore" + s] @ turn(*p.get("turn", (0, 0, 0)))
        else:
            g[b] = (g[parent] if parent else np.eye(3)) @ turn(*pose.get(b, (0, 0, 0)))
    for b, (parent, _) in BONES.items():
        local[b] = g[parent].T @ g[b] if parent else g[b]
    return local, np.array(pose.get("move", (0, 0, 0)), float)


def stand(s, x=.105, y=.012, yaw=7, heel=0, knee=0):
    """A planted foot; `heel` lifts it onto the ball, in degrees."""
    a = math.radians(heel)
    dy = -BALL
    return dict(at=(SIDE[s] * x, y + BALL + dy * math.cos(a) - ANKLE * math.sin(a),
                    dy * math.sin(a) + ANKLE * math.cos(a)),
                yaw=SIDE[s] * yaw, pitch=heel, knee=knee)


# ------------------------------------------------------------------ the clips
def walk(sex):
    """One stride: heel strike, roll over the ball, push off, swing.  The left heel lands at time 0."""
    period, stride, ground = (.98, 1.18, .60) if sex == "m" else (.94, 1.06, .60)
    width, sway, roll, twist = (.078, .016, 2.6, 6) if sex == "m" else (.050, .021, 4.6, 8)

    def sole(s, u):
        u = (u + (0 if s == "L" else .5)) % 1
        pitch = track({0: -20, .09: 0, .30: 2, .46: 22, .60: 52, .72: 44, .88: -14}, u, 1)
        here = stride * (ground / 2 - min(u, ground)) - BACK     # how far the planted foot is ahead of the hips

        def ankle(flat, p):
            a = math.radians(p)
            y, z = (HEEL, ANKLE) if p < 0 else (BALL, ANKLE)      # turn about the heel or about the ball
            dy, dz = -y, z
            return np.array((0, -flat + y + dy * math.cos(a) - dz * math.sin(a), dy * math.sin(a) + dz * math.cos(a)))
        if u <= ground:
            p = ankle(here, pitch)
        else:
            v = (u - ground) / (1 - ground)
            e = v * v * (3 - 2 * v)
            a, b = ankle(-stride * ground / 2 - BACK, 52), ankle(stride * ground / 2 - BACK, -20)
            # leave and land at the speed of the floor, so there is no jerk at either end
            m = stride * (1 - ground)
            h1, h2 = v ** 3 - 2 * v * v + v, v ** 3 - v * v
            p = a + (b - a) * e + np.array((0, m * (h1 + h2) * .55, .035 * math.sin(math.pi * v) ** 2))
        return dict(at=(SIDE[s] * width, p[1], p[2]), pitch=pitch, yaw=SIDE[s] * 5)

    def pose(t):
        u = t / period
        c = lambda late=0: math.cos(2 * math.pi * (u - late))    # +1: left foot ahead
        n = lambda late=0: math.sin(2 * math.pi * (u - late))    # +1: all weight on the left leg
        b = lambda late=0: math.cos(4 * math.pi * (u - late))    # +1: both feet on the floor
        arm = 25 if sex == "m" else 22
        return dict(
            move=(sway * n(.04), 0, -.026 - .013 * b(.03)),
            hips=(1.5, roll * n(.02) * -1, -twist * c(.02)), spine=(1, roll * .7 * n(.03), twist * .7 * c(.03)),
            chest=(1.5 + .8 * b(.1), roll * .5 * n(.05), twist * 1.25 * c(.05)), neck=(0, 0, -twist * .35 * c(.05)),
            head=(-4 - 1.2 * b(.16), -roll * .25 * n(.08), -twist * .55 * c(.06)),
            armL=(3 + arm * c(.03), 4, 4), armR=(3 - arm * c(.03), -4, -4),
            foreL=(-21 + 13 * c(.10), 0, 0), foreR=(-21 - 13 * c(.10), 0, 0),
            handL=(-4 + 7 * c(.17), 0, 0), handR=(-4 - 7 * c(.17), 0, 0), soleL=sole("L", u), soleR=sole("R", u))
    return period, pose


def idle(sex):
    """Weight on one leg, slow breath, one glance to each side."""
    w = 4.0

    def pose(t):
        breath, s = wave(t, 4), wave(t, 4, .1)
        look = track({0: 0, .7: 0, 1.15: -16, 1.9: -15, 2.35: 3, 2.9: 9, 3.5: 2}, t, w)
        hip = 3.2 if sex == "f" else 2.0
        return dict(
            move=(.022 + .007 * s, 0, -.010 - .003 * breath), hips=(0, hip + .5 * s, 2),
            spine=(-.5 - .5 * breath, -hip * 1.1 - .6 * s, 0),
            chest=(-.8 * breath, -1, 2 + .12 * look), neck=(1, 0, .25 * look),
            head=(2 + .8 * breath, 1.5 - .1 * look, -3 + .6 * look),
            armL=(4 - .8 * breath, 3.5 + .6 * breath, 0), armR=(1 - 1.0 * breath, -3 - .8 * breath, 0),
            foreL=(-15 - 1.2 * wave(t, 4, .08), 0, 0), foreR=(-20 - 1.5 * wave(t, 4, .1), 0, 0),
            handL=(-4, 0, 0), handR=(-5 - wave(t, 4, .18), 0, 0),
            soleL=stand("L", .098, .015, 8), soleR=stand("R", .125, -.045, 14, knee=.1))
    return w, pose


def both(**pose):
    """armB=... and the like mean left and right, mirrored."""
    out = {}
    for k, v in pose.items():
        if k[-1] != "B":
            out[k] = v
            continue
        for s in "LR":
            if isinstance(v, dict):
                w = dict(v, at=np.array(v["at"]) * (SIDE[s], 1, 1))
                if "turn" in v:
                    w["turn"] = (v["turn"][0], SIDE[s] * v["turn"][1], SIDE[s] * v["turn"][2])
                out[k[:-1] + s] = w
            else:
                out[k[:-1] + s] = (v[0], SIDE[s] * v[1], SIDE[s] * v[2])
    return out


HANG = (-.240, -.045, .912)                   # the right wrist beside the thigh
CART = (-.33, -.40, 1.02)                     # above the cart a shopper keeps at the right hand
FEET = dict(soleL=stand("L", .100, .005, 8), soleR=stand("R", .115, .020, 12))


def take(board, drop=0.0, lean=(0, 0, 0), nod=0, tiptoe=0, reach_to=-.50, length=1.8):
    """Reach to a board, close the hand, lift the thing off and let it go above the cart."""
    def clip(sex):
        grown = WHOLE["m"] / WHOLE[sex]       # the shelf does not shrink for a smaller person
        goal = np.array((-.13, reach_to, (board + .07) * grown))

        def pose(t):
            e = track({0: 0, .62: 1, .84: 1, 1.40: 0, length: 0}, t)
            d = track({0: 0, .58: 1, .78: 1, 1.42: 0, length: 0}, t)              # the hips lead, the back follows
            side = track({0: 0, .84: 0, 1.30: 1, 1.46: 1, length: 0}, t)
            hand = track({0: HANG, .30: (np.array(HANG) + goal) / 2 + (-.06, -.04, .03), .62: goal,
                          .74: goal + (0, -.015, -.012),

                          .90: goal + (-.02, .05, .04), 1.10: (goal + CART) / 2 + (-.06, -.05, .03),
                          1.30: np.array(CART) + (0, 0, .06), 1.46: CART, length: HANG}, t)
            h, s, c = lean
            return dict(
                move=(-.012 * e, .20 * drop * d, -.008 - drop * d + .045 * tiptoe * d),
                hips=(h * d, 0, 4 * e - 5 * side), spine=(s * e, 1.5 * e, 3 * e - 5 * side),
                chest=(c * e, 2 * e, 8 * e - 8 * side), neck=(nod * .3 * e, 0, -4 * e - 4 * side),
                head=(nod * .7 * e + 12 * side, 0, -7 * e - 14 * side),
                armL=(4 + 10 * e, 5 + 5 * e, 0), foreL=(-18 - 16 * e, 0, 0), handL=(-5 - 4 * side, 0, 0),
                palmR=dict(at=hand, pole=(.55, .45, -.8), turn=(-6 + 12 * e, 0, 55 * e + 40 * side)),
                soleL=stand("L", .105, -.02 - .10 * (drop > .2), 8, 22 * tiptoe * d),
                soleR=stand("R", .120, .030 + .14 * (drop > .2), 12, 22 * tiptoe * d + 42 * (drop > .2) * d, .15))
        return length, pose
    return clip


def search(sex):
    """Leafing through goods at chest height: one hand picks, the other holds them open."""
    w = 4.0

    def pose(t):
        look = track({0: 6, .9: 9, 1.5: -6, 2.4: -9, 3.1: 3}, t, w)
        r = track({0: (-.16, -.43, 1.17), .5: (-.10, -.46, 1.20), .9: (-.20, -.40, 1.23), 1.4: (-.24, -.44, 1.16),
                   2.0: (-.17, -.46, 1.19),
                   2.5: (-.27, -.41, 1.24), 3.1: (-.26, -.44, 1.15), 3.6: (-.17, -.42, 1.17)}, t, w)
        l = track({0: (.14, -.40, 1.12), 1.0: (.11, -.41, 1.13), 1.9: (.04, -.41, 1.12), 2.9: (.07, -.40, 1.14)}, t, w)
        sway = wave(t, w, .1)
        return dict(move=(.012 * sway, .01, -.012), hips=(1, 1.5 * sway, -2 * sway), spine=(4, -1.5 * sway, -.2 * look),
                    chest=(4 + .7 * wave(t, 2), 0, -.25 * look),
                    neck=(5, 0, -.3 * look), head=(11 + 2 * wave(t, 2, .2), 2 * sway, -.7 * look),
                    palmR=dict(at=r, turn=(8 + 6 * wave(t, 1, .2), 0, 45)), palmL=dict(at=l, turn=(4, 0, -50)), **FEET)
    return w, pose


def nail(sex):
    """Hammering at breast height: the left hand keeps the nail, the right one swings twice and draws back."""
    w = 1.6
    grown = WHOLE["m"] / WHOLE[sex]

    def pose(t):
        up = track({0: 1, .28: 0, .50: .72, .76: 0, 1.05: .55, w: 1}, t, w)
        b = wave(t, w)
        hand = (-.17 - .05 * up, -.50 + .16 * up, (1.20 + .26 * up) * grown)
        return dict(move=(.006 * b, 0, -.014), hips=(2, 0, 3 - 4 * up), spine=(5 - 2 * up, 0, 3 - 4 * up),
                    chest=(5 - 3 * up, 0, 5 - 9 * up), neck=(5, 0, -2), head=(9 + 2 * up, 0, -3 + 5 * up),
                    palmR=dict(at=hand, pole=(.75, .35, -.6), turn=(6 - 48 * up, 0, 20)),
                    palmL=dict(at=(.05, -.50, 1.20 * grown), turn=(4, 0, -50)), **FEET)
    return w, pose


def sit(sex):
    w = 4.0

    def pose(t):
        b, look = wave(t, w), track({0: 4, 1.2: 6, 1.8: -7, 2.9: -6, 3.4: 3}, t, w)
        return dict(both(palmB=dict(at=(.115, -.315, .622 + .002 * b), pole=(.6, .5, -.3), turn=(-12, 0, -70)),
                         soleB=stand("L", .110, -.405, 6)),
                    move=(0, 0, -.425), hips=(-3, 0, 0), spine=(4 - .6 * b, 0, 0), chest=(3 - 1.0 * b, 0, .15 * look),
                    neck=(1, 0, .2 * look),
                    head=(-1 + b, 1, .7 * look))
    return w, pose


def typing(sex):
    """Seated at a desk: both hands on the keys, the eyes on a screen to the left, now and then on the fingers."""
    w = 4.0
    grown = WHOLE["m"] / WHOLE[sex]

    def pose(t):
        b, look = wave(t, w), track({0: 20, 1.7: 22, 2.1: 1, 2.9: 0, 3.3: 19}, t, w)
        rest = track({0: 0, 1.5: 0, 1.8: 1, 2.1: 1, 2.4: 0}, t, w)

        def palm(s, late):
            tap = (1 - rest) * wave(t, w / 14, late)
            x = .105 + .012 * wave(t, w / 3, late)
            return dict(at=np.array((SIDE[s] * x, -.435, .825 + .004 * tap)) * grown, pole=(.6, .5, -.6),
                        turn=(15 + 5 * tap, 0, SIDE[s] * -80))
        return dict(both(soleB=stand("L", .110, -.405, 6)),
                    move=(0, 0, -.425), hips=(-3, 0, 0), spine=(5 - .6 * b, 0, 0), chest=(4 - 1.0 * b, 0, .1 * look),
                    neck=(3, 0, .3 * look), head=(11 - .4 * look, 0, .6 * look),
                    palmL=palm("L", 0), palmR=palm("R", .4))
    return w, pose


def drive(sex):
    """In a low seat, both hands on the wheel."""
    w = 5.0

    def pose(t):
        b, look = wave(t, w), track({0: 0, 1.6: 2, 2.2: 9, 2.9: 8, 3.5: -3}, t, w)
        return dict(both(palmB=dict(at=(.165, -.385, .665), pole=(.7, .3, -.8), turn=(-30, 0, -60)),
                         soleB=dict(at=(.12, -.74, .13), pitch=-35, yaw=6)),
                    move=(0, 0, -.66), hips=(-13, 0, 0), spine=(3 - .5 * b, 0, 0), chest=(3 - .6 * b, 0, .1 * look),
                    neck=(3, 0, .3 * look), head=(3, 0, .6 * look))
    return w, pose


def scan(sex):
    """One thing from the left, across the glass, to the right.  Only the upper body, so it works seated as well."""
    length = 1.1

    def pose(t):
        x = track({0: -.20, .28: .27, .42: .25, .84: -.34, length: -.20}, t)
        z = track({0: 1.08, .14: 1.15, .30: 1.07, .58: 1.13, .84: 1.08, length: 1.08}, t)
        late = track({0: -.20, .32: .27, .50: .22, .90: -.34, length: -.20}, t)
        return dict(spine=(3, 0, 9 * late), chest=(4, 0, 22 * late), neck=(4, 0, 8 * late), head=(12, 0, 26 * late),
                    palmR=dict(at=(x, -.42 + .06 * abs(x), z), turn=(4, 0, 60)),
                    palmL=dict(at=(.24 + .05 * max(late, 0), -.34, 1.07), turn=(-8, 0, -65)))
    return length, pose


def carry(sex):
    """Both arms around a box; played over a walk or a stand."""
    w = 2.0

    def pose(t):
        b = wave(t, w)
        return both(palmB=dict(at=(.275, -.300, 1.09 + .004 * b), pole=(.6, .6, -.6), turn=(-6, 0, 0)))
    return w, pose


def hold(sex):
    """A pile of clothes on both forearms; played over a walk or a stand."""
    w = 2.0

    def pose(t):
        b = wave(t, w)
        return both(palmB=dict(at=(.115, -.375, .985 + .004 * b), pole=(.5, .6, -.5), turn=(-8, 85, 0)))
    return w, pose


def talk(sex):
    w = 3.6

    def pose(t):
        a = track({0: 0, .5: 1, .9: .7, 1.3: 1.1, 1.9: .25, 2.5: .15, 3.1: 0}, t, w)
        b = track({0: .1, .6: .2, 1.5: .3, 2.0: 1, 2.4: .75, 2.8: 1, 3.3: .2}, t, w)
        nod = track({0: 0, .45: 5, .8: -1, 1.3: 3, 2.0: -2, 2.4: 4, 3.0: 0}, t, w)
        s = wave(t, w, .05)
        return dict(move=(.014 * s, 0, -.010), hips=(0, 2 * s, 0), spine=(1, -2 * s, 0), chest=(1, 0, 5 * a - 5 * b),
                    neck=(nod * .3, 0, 0),
                    head=(nod * .8, 3 * s, -4 * a + 4 * b),
                    palmR=dict(at=(-.215 - .02 * a, -.20 - .15 * a, 1.00 + .15 * a), turn=(-8 - 10 * a, 0, -38 * a)),
                    palmL=dict(at=(.215 + .02 * b, -.20 - .14 * b, 1.00 + .13 * b), turn=(-8 - 10 * b, 0, 38 * b)),
                    **FEET)
    return w, pose


def pay(sex):
    """Holds out the open right hand and draws it back."""
    length = 1.8

    def pose(t):
        e = track({0: 0, .55: 1, 1.20: 1, length: 0}, t)
        late = track({0: 0, .65: 1, 1.28: 1, length: 0}, t)
        hand = track({0: HANG, .28: (-.23, -.24, 1.02), .58: (-.13, -.49, 1.16), 1.20: (-.13, -.48, 1.15),
                      1.5: (-.22, -.24, 1.01), length: HANG}, t)
        return dict(move=(-.008 * e, -.015 * e, -.010), hips=(1.5 * e, 0, 3 * e), spine=(2 * e, 0, 3 * e),
                    chest=(2 * e, 0, 7 * e), neck=(2 * late, 0, -5 * e),
                    head=(5 * late, -3 * late, -7 * e), armL=(4 + 4 * e, 4, 0), foreL=(-16 - 6 * late, 0, 0),
                    palmR=dict(at=hand, turn=(-8 * late, 0, -75 * late)), **FEET)
    return length, pose


def folded(sex):
    """Waiting politely, one hand over the other."""
    w = 4.0

    def pose(t):
        b, s = wave(t, w), wave(t, w, .2)
        z = .985 + .003 * b
        return dict(move=(.008 * s, 0, -.008), hips=(0, 1.2 * s, 0), spine=(-.5 * b, -1.2 * s, 0), chest=(-1 * b, 0, 0),
                    neck=(1, 0, 2 * s),
                    head=(2 + b, 1.5 * s, 5 * s),
                    palmR=dict(at=(-.072, -.205, z), pole=(.8, .35, -.5), turn=(0, 28, 20)),
                    palmL=dict(at=(.070, -.228, z + .018), pole=(.8, .35, -.5), turn=(0, -28, -20)), **FEET)
    return w, pose


def greet(sex):
    length = 2.0

    def pose(t):
        e = track({0: 0, .45: 1, 1.45: 1, length: 0}, t)
        swing = math.sin(2 * math.pi * (t - .40) / .42) * e
        lag = math.sin(2 * math.pi * (t - .46) / .42) * e
        hand = track({0: HANG, .24: (-.34, -.26, 1.22), .48: (-.33, -.17, 1.58), 1.42: (-.33, -.17, 1.58),
                      1.7: (-.34, -.24, 1.20), length: HANG}, t)
        return dict(move=(.014 * e, 0, -.010), hips=(0, 1.5 * e, 0), spine=(0, 1.5 * e, 0),
                    chest=(-1 * e, 2 * e, -3 * e), head=(-2 * e, -4 * e + lag, 3 * e),
                    armL=(4, 4, 0), foreL=(-16 - 5 * e, 0, 0),
                    palmR=dict(at=hand + np.array((.045 * swing, 0, 0)), pole=(.7, .1, -.9),
                               turn=(-4 * e, 12 * lag, -80 * e)), **FEET)
    return length, pose


WINDOW = dict(                                # how the shop-window figures stand
    m=dict(move=(.020, 0, -.010), hips=(0, 2, 2), spine=(0, -2.5, 0), chest=(-1, -1, 4), head=(0, 2, -10),
           armL=(6, 5, 0), foreL=(-24, 0, 0),
           armR=(-5, -5, 0), foreR=(-20, 0, 0), soleL=stand("L", .098, .015, 8),
           soleR=stand("R", .130, -.060, 16, knee=.1)),
    f=dict(move=(-.024, 0, -.012), hips=(0, -4, -2), spine=(0, 5, 0), chest=(-1, 1, -6), head=(0, -3, 12),
           armR=(2, -4, 0), foreR=(-16, 0, 0),
           palmL=dict(at=(.195, -.035, 1.065), pole=(1, .55, -.1), turn=(-30, -35, 0)),
           soleR=stand("R", .085, .015, 8), soleL=stand("L", .110, -.075, 14, knee=.1)))

CLIPS = dict(
    Idle=idle, Walk=walk, Search=search,
    TakeDown=take(.30, .40, (16, 16, 14), -6, length=2.0), TakeMid=take(.90, .03, (7, 6, 6), 14),
    TakeUp=take(1.40, 0, (2, 1, 2), 0),
    TakeHigh=take(1.80, 0, (-1, -3, -3), -20, 1, -.33),
    Sit=sit, Type=typing, Drive=drive, Nail=nail, Scan=scan, Carry=carry, Hold=hold, Talk=talk, Pay=pay, Stand=folded,
    Wave=greet)
LOOPS = {"Idle", "Walk", "Search", "Sit", "Type", "Drive", "Nail", "Carry", "Hold", "Talk", "Stand"}
TRAVELS = {"Walk"}
EVENTS = {c: [dict(time=.72, name="HandAnimationTakeModel"), dict(time=1.46, name="HandAnimationRemoveItemFromHand")]
          for c in CLIPS if c.startswith("Take")}
EVENTS["Nail"] = [dict(time=.28, name="CompleteBuild"), dict(time=.76, name="CompleteBuild")]
ARMS = ("arm", "fore", "hand")
LIMBS = {"Carry": ARMS, "Hold": ARMS, "Scan": ("spine", "chest", "neck", "head") + ARMS}


def moved(name):
    """The bones a clip drives: some leave the legs to another clip."""
    return [b for b in NAMES if name not in LIMBS or b.rstrip("LR") in LIMBS[name]]


def quaternion(m):
    """Rotation matrix -> (x, y, z, w)."""
    w = math.sqrt(max(0, 1 + m[0, 0] + m[1, 1] + m[2, 2])) / 2
    x = math.sqrt(max(0, 1 + m[0, 0] - m[1, 1] - m[2, 2])) / 2
    y = math.sqrt(max(0, 1 - m[0, 0] + m[1, 1] - m[2, 2])) / 2
    z = math.sqrt(max(0, 1 - m[0, 0] - m[1, 1] + m[2, 2])) / 2
    q = np.array((math.copysign(x, m[2, 1] - m[1, 2]), math.copysign(y, m[0, 2] - m[2, 0]),
                  math.copysign(z, m[1, 0] - m[0, 1]), w))
    return q / np.linalg.norm(q)


def still(pose):
    """-> one quaternion per bone, hips offset."""
    local, move = solve(pose)
    return np.array([quaternion(local[b]) for b in NAMES]), move


def bake(name, sex):
    """-> times, turns[frame][bone] as quaternions, hips offset per frame."""
    length, pose = CLIPS[name](sex)
    n = round(length * FPS)
    times = np.arange(n + 1) * length / n
    q, move = np.zeros((n + 1, len(NAMES), 4)), np.zeros((n + 1, 3))
    for i, t in enumerate(times):
        q[i], move[i] = still(pose(0 if name in LOOPS and i == n else t))
        for j in range(len(NAMES)):
            if i and q[i, j] @ q[i - 1, j] < 0:
                q[i, j] *= -1                  # stay on the near side, or a blend takes the long way round
    return times, q, move


def matrices(q, move):
    """One baked frame -> world matrix per bone (rest figure -> posed figure)."""
    g = {}
    for j, (b, (parent, _)) in enumerate(BONES.items()):
        x, y, z, w = q[j]
        m = np.eye(4)
        m[:3, :3] = [[1 - 2 * (y * y + z * z), 2 * (x * y - z * w), 2 * (x * z + y * w)],
                     [2 * (x * y + z * w), 1 - 2 * (x * x + z * z), 2 * (y * z - x * w)],
                     [2 * (x * z - y * w), 2 * (y * z + x * w), 1 - 2 * (x * x + y * y)]]
        m[:3, 3] = AT[b] - m[:3, :3] @ AT[b]
        if parent:
            m = g[parent] @ m
        else:
            m[:3, 3] += move
        g[b] = m
    return np.stack([g[b] for b in NAMES])


def ground_speed(times, q, move):
    """Metres a second the planted foot is carried backwards: what the body must travel at."""
    frames = [matrices(a, b) for a, b in zip(q, move)]
    v = []
    for s in "LR":
        j = NAMES.index("foot" + s)
        sole = np.array([[(m[j] @ (*(AT["foot" + s] + (0, dy, -ANKLE)), 1))[:3] for dy in (HEEL, BALL)]
                         for m in frames])
        for k in (0, 1):
            p = sole[:, k]
            down = (p[1:, 2] < .004) & (p[:-1, 2] < .004)
            v.extend((np.diff(p[:, 1]) / np.diff(times))[down])
    return float(np.median(v))
