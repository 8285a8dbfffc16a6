/*
 * Keeps a box in the render world's list of occluders from OnEnable to OnDisable, and tells
 * whether it blocks the view at the moment.
 */
#include "engine/render/Occluder.h"

#include <algorithm>

#include "engine/render/MeshRenderer.h"
#include "engine/render/RenderWorld.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

void Occluder::OnEnable() {
    shown = Owner().Get<MeshRenderer>();
    RenderWorld::Get().occluders.push_back(this);
}

void Occluder::OnDisable() { std::erase(RenderWorld::Get().occluders, this); }

bool Occluder::IsSolid() const {
    // Without a renderer nothing can turn see-through. Otherwise one missing material or one tint
    // alpha below 1 is enough for a no.
    if (!shown) return true;
    return shown->Enabled() && std::ranges::all_of(shown->SharedMaterials(), [](const auto& material) {
               return material && material->tint.a >= 1;
           });
}

}  // namespace Engine
