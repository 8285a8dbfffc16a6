"""The camp in the wood behind the town, on a golden evening, from the player's eyes with an axe in his hands.

blender -b -noaudio --python art/scene_camp.py -- camp.png
"""
import math
import os
import sys
sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import bpy
import numpy as np
import camp
import clearing
import clips
import look
import people
import street
import timber
import tools
import woodland as w
from furniture import halo
from kit import R, S, T
from people import SKIN, person

EVENING = dict(sun_to=(-.66, -.46, .50), sun=(1.86, 1.24, .64), up=(.58, .54, .55), down=(.48, .40, .32),
               window=(.10, .08, .04), fog=(.97, .77, .54), fog_k=.0105, rim=.09,
               lamp=(1.05, .50, .15), lamp_r=1.9, ao_tint=(.34, .24, .22))
EYE, AIM = (0, 0, 1.65), (.15, 6, 1.32)
_made = {}


def shoulder(sex):
    """Walking with a log on the right shoulder, a hand on top of it."""
    period, walk = clips.CLIPS["Walk"](sex)

    def pose(t):
        p = dict(walk(t), chest=(2, 2, 4), neck=(2, 3, -4), head=(-2, 4, -8),
                 palmR=dict(at=(-.235, -.300, 1.475), pole=(.5, -.5, -.9), turn=(20, 0, 20)))
        return p
    return period, pose


LOG_AT = (-.205, -.03, 1.335)
clips.CLIPS["Shoulder"] = shoulder
people.MOMENTS["shoulder"] = ("Shoulder", .02)


def put(build, x=0, y=0, z=0, turn=0, scale=1.0, dyes=("coral", "cream"), m=None):
    """One mesh per build and colours, however often it stands there."""
    key = (build, dyes)
    if key not in _made:
        _made[key] = build().dyed(*dyes)
    return _made[key].place(m=T(x, y, z) @ R("z", turn) @ S(scale) if m is None else m)


def ghost_material():
    """A preview: flat colour at 45 %, firmer where the surface turns away; hides its own back, casts no shadow."""
    m = bpy.data.materials.new("velmora_ghost")
    m.use_nodes = True
    nt = m.node_tree
    nt.nodes.clear()
    N, L = nt.nodes.new, nt.links.new
    col, em, tr, mix, out = (N("ShaderNodeVertexColor"), N("ShaderNodeEmission"), N("ShaderNodeBsdfTransparent"),
                             N("ShaderNodeMixShader"), N("ShaderNodeOutputMaterial"))
    col.layer_name = "Col"
    geo, lp = N("ShaderNodeNewGeometry"), N("ShaderNodeLightPath")
    facing = look.Sh(nt, geo.outputs["Normal"]).dot(look.Sh(nt, geo.outputs["Incoming"])).num("ABSOLUTE")
    alpha = facing.num("MULTIPLY_ADD", -.30, .84)
    for gate in (geo.outputs["Backfacing"], lp.outputs["Is Shadow Ray"]):
        alpha = alpha.num("MULTIPLY", look.Sh(nt, gate).num("MULTIPLY_ADD", -1.0, 1.0))
    L(col.outputs[0], em.inputs[0])
    L(alpha.k, mix.inputs[0])
    L(tr.outputs[0], mix.inputs[1])
    L(em.outputs[0], mix.inputs[2])
    L(mix.outputs[0], out.inputs[0])
    look._mats["ghost"] = m


def wood():
    """Trees all around, denser further out; the way to the town and the sun's side stay open."""
    rng = np.random.RandomState(7)
    kinds = (w.tree, lambda: w.tree("birch"), lambda: w.tree("maple"), lambda: w.tree("pine"))
    done = []
    for i in range(900):
        a, r = rng.rand() * 2 * math.pi, 9.6 + 24 * rng.rand() ** .8
        x, y = r * math.cos(a), 7.5 + r * math.sin(a)
        if y < -5 or abs(x + 2.0) < 2.1 + .05 * y and y > 7:
            continue
        sun = np.array(EVENING["sun_to"])
        falls = np.array((x, y)) - sun[:2] / sun[2] * np.linspace(1, 9, 16)[:, None]       # its crown's shadow
        if (np.hypot((falls[:, 0] - .5) / 6.2, (falls[:, 1] - 6) / 5.0) < 1).any():
            continue
        if any(math.hypot(x - p, y - q) < (2.5 if r < 18 else 2.1) for p, q in done):
            continue
        done.append((x, y))
        kind = rng.choice(4, p=(.42, .16, .10, .32))
        put(kinds[kind], x, y, -.05 + .25 * min(1, max(0, (r - 10) / 14)), rng.rand() * 360, .88 + .42 * rng.rand())
        if rng.rand() < .40:
            put(BUSH[rng.randint(3)], x + 1.2 * rng.randn() * .6, y - .9, 0, rng.rand() * 360, .9 + .5 * rng.rand())


BUSH = [lambda i=i: w.bush(i) for i in range(3)]
TUFT = [lambda i=i: w.tuft(i) for i in range(3)]
LITTER = [lambda i=i: w.litter(i) for i in range(2)]
ROCK = [lambda i=i: w.rock(i) for i in range(3)]


def undergrowth():
    rng = np.random.RandomState(3)
    for i in range(420):
        a, r = rng.rand() * 2 * math.pi, 3.2 + 12 * rng.rand() ** .7
        x, y = r * math.cos(a), 6 + r * math.sin(a)
        clear = (math.hypot((x + .6) / 3.7, (y - 5.5) / 2.9) < 1 or abs(x + 1.4) < 1.1 and y > 6
                 or 1.3 < x < 6.5 and 6 < y < 12.6)
        if y < 1.2 or clear:
            continue
        put(TUFT[rng.choice(3, p=(.72, .16, .12))], x, y, 0, rng.rand() * 360, .75 + .5 * rng.rand())
    for x, y, s in ((-4.6, 3.9, 1), (-5.6, 9.9, 1.2), (7.4, 6.2, 1.2), (-3.4, 2.2, .7), (7.0, 8.7, 1)):
        put(w.fern, x, y, 0, x * 60, s)
    for i, x, y, s in ((0, -3.5, 3.9, .8), (1, -3.0, 3.5, .8), (2, -6.6, 8.4, 1.3), (0, 6.2, 4.3, 1),
                       (1, 2.2, 4.2, .5)):
        put(ROCK[i], x, y, 0, x * 40, s)
    put(w.mushrooms, -2.9, 3.05, 0, 0, 1.2)


def cabin(x, y, turn):
    """Half built: what stands, and in teal what would fit next."""
    at = lambda px, py, pz=0, r=0: T(x, y, 0) @ R("z", turn) @ T(px, py, pz) @ R("z", r)
    b = timber.BASE
    for i in (-1, 1):
        for j in (-1, 1):
            put(timber.foundation, m=at(i, j))
    top = b + timber.HIGH
    for build, m in (
            (timber.wall_door, at(-1, -1.94, b)), (timber.wall, at(-1, 1.94, b)), (timber.wall_window, at(1, 1.94, b)),
            (timber.wall, at(-1.94, 1, b, -90)), (timber.wall_window, at(-1.94, -1, b, -90)),
            (timber.gable, at(-1.94, -1, top)), (lambda: timber.gable(-1), at(-1.94, 1, top)),
            (timber.roof, at(-1, -1, top)), (timber.roof, at(-1, 1, top, 180)),
            (timber.ridge, at(-1, 0, top + timber.RISE)),
            (timber.door, at(-1 - .48, -1.94, b) @ R("z", -62))):
        put(build, m=m)
    for build, m in ((timber.wall_window, at(1, -1.94, b)), (timber.roof, at(1, -1, top))):
        timber.ghost(build()).place(m=m)


def hold(kit, right, ahead, up, m):
    """Before the eyes: metres to the right, ahead and up of them."""
    bpy.context.view_layer.update()
    eye = np.array(bpy.context.scene.camera.matrix_world)
    view = eye @ R("x", -90) @ T(right, ahead, up) @ R("z", 180) @ m            # -Y now looks ahead
    return kit.place(m=view)


def town():
    for i, (x, y, turn) in enumerate(((-7.6, 30, -8), (-1.9, 32, 0), (3.4, 30.5, 6), (-12.8, 28, -12))):
        put(lambda i=i: street.house(i), x, y, 0, turn, 1, (("coral", "cream"), ("teal", "cream"), ("mustard", "cream"),
                                                            ("navy", "cream"))[i])


def flame_at(x, y, z, build, glow, size):
    put(build, x, y, z)
    d = math.degrees(math.atan2(y, x)) - 90
    h = halo(size, glow, 0)
    h.place(x * .97, y * .97, z + size * .42, d)


def main(path_):
    look.begin((1, .85, .65))
    look.LOOK.update(EVENING)
    look.camera(EYE, AIM, 69)
    fire = clearing.FIRE
    look.LAMPS.extend([(*fire, .75), (1.25, 8.0, 1.75)])
    ghost_material()
    clearing.sky().place().visible_shadow = False
    clearing.grass().place()
    clearing.earth().place().visible_shadow = False
    for i, (x, y) in enumerate(((-1.0, 2.9), (2.2, 4.3), (-2.0, 4.6), (3.5, 5.4), (1.1, 6.2), (-3.3, 5.6), (.9, 3.0),
                                (-.6, 7.4))):
        put(LITTER[i % 2], x, y, .022, i * 70)
    wood()
    undergrowth()
    town()

    put(camp.campfire, *fire)
    put(camp.firewood, *fire)
    put(camp.embers, *fire)
    flame_at(*fire, .03, camp.flames, (.50, .24, .06), 1.25)
    put(camp.spit, *fire, 0, 8)
    put(lambda: camp.meat(True), fire[0] - .12, fire[1], .85, 8, 1.6)
    put(camp.torch, 1.25, 8.0)
    flame_at(1.25, 8.0, camp.TORCH_TOP, camp.torch_flame, (.36, .19, .05), .5)

    put(w.log_bench, -2.15, 6.15, 0, 62)
    sit = person("m", skin=1, hair="chestnut", style="quiff", top="sweater", top_colour="teal", bottom="trousers",
                 bottom_colour="sand", shoes="brick", pose="sit", beard=True)
    sit.place(-2.02, 6.10, 0, 62)
    her = person("f", skin=3, hair="black", style="bun", top="jacket", top_colour="mustard", bottom="jeans",
                 bottom_colour="denim", shoes="brick", pose="shoulder")
    her.put(w.log(1.15, .095), T(*LOG_AT) @ R("z", 90) @ R("y", -5))
    her.place(.62, 7.0, 0, -32)

    chopped = lambda: w.tree("oak", (9, 0, 1, 2))
    put(chopped, -2.62, 4.5, 0, 62, 1.28)
    put(w.chips, -2.45, 3.95)
    put(w.log, -1.35, 3.75, 0, 24)
    put(w.stump, -4.9, 6.6, 0, 40)
    put(w.tree, -9.3, 3.5)                     # outside the picture: it only sends its shadow
    put(w.woodpile, -3.75, 6.6, 0, 20, 1.15)

    put(camp.sell_table, -3.95, 10.0, 0, 22)
    put(camp.workbench, 2.75, 6.7, 0, -28)
    put(camp.repair_bench, 4.75, 7.9, 0, -34)
    put(camp.crate, 1.55, 5.55, 0, -24)
    put(camp.canteen, 1.65, 5.45, .50, -10)
    put(camp.sleeping_bag, .35, 4.0, 0, 62, 1, ("coral", "cream"))
    put(camp.backpack, .95, 5.2, 0, -22, 1, ("teal", "mustard"))
    cabin(4.7, 11.6, -16)
    for build, x, y, s in ((w.sprout, -4.0, 5.0, 1), (w.sapling, -5.2, 7.9, 1), (w.young, -7.0, 7.0, 1),
                           (w.young_pine, 7.0, 5.4, 1)):
        put(build, x, y, 0, x * 30, s)

    axe = tools.held_axe(drop=46).dyed("brick", "cream", SKIN[2])
    hold(axe, .345, .80, -.208, R("y", 13) @ R("x", 34) @ R("z", 34))
    bpy.context.scene.cycles.min_transparent_bounces = 12      # no roulette, or previews turn grainy
    s = bpy.context.scene.render
    s.threads_mode, s.threads = "FIXED", int(os.environ.get("THREADS", 4))
    look.render(path_, 1600, 900, 32)


if __name__ == "__main__":
    main(sys.argv[sys.argv.index("--") + 1])
