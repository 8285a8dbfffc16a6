"""What the game is furnished with: file -> object -> (how to build it, what stands around it when it is baked)."""
import clothes as c
import furniture as f

STANDING, FREE = dict(floor=0), {}
MODELS = dict(
    shelf=dict(shelf=(f.shelf, STANDING)),
    goods_tshirt=dict(folded=(lambda: c.folded_shirt("main"), STANDING)),
    lamp=dict(lamp=(f.lamp, FREE), halo=(f.halo, FREE)),
    register=dict(register=(f.register, STANDING)))
