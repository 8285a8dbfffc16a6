"""What the game is furnished with: file -> object -> (how to build it, what stands around it when it is baked)."""
import furniture as f
import garments as g

STANDING, FREE = dict(floor=0), {}


def garment(kind):
    folded, hung = lambda: g.folded(kind), lambda: g.hung(kind)
    return dict(folded=(folded, STANDING), folded_far=(lambda: folded().distant(cuts=(0, 1)), STANDING),
                hung=(hung, FREE), hung_far=(lambda: hung().distant(), FREE))


MODELS = {"goods_" + kind: garment(kind) for kind in g.GARMENTS}
MODELS.update(
    shelf=dict(shelf=(f.shelf, STANDING)),
    lamp=dict(lamp=(f.lamp, FREE), halo=(f.halo, FREE)),
    register=dict(register=(f.register, STANDING)))
