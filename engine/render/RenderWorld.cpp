#include "engine/render/RenderWorld.h"

#include "engine/render/Drawable.h"

namespace Engine {

/// Never destroyed: objects may still leave it while the process ends.
RenderWorld& RenderWorld::Get() {
    static auto* world = new RenderWorld;
    return *world;
}

void RenderWorld::Add(Drawable& drawable) {
    drawable.place = drawables.size();
    drawables.push_back(&drawable);
}

void RenderWorld::Remove(Drawable& drawable) {
    drawables.back()->place = drawable.place;
    drawables[drawable.place] = drawables.back();
    drawables.pop_back();
}

}  // namespace Engine
