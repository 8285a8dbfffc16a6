/*
 * Lists itself in RenderWorld while enabled, as a bare pointer that OnDisable must take out again.
 */
#include "engine/render/SightBlocker.h"

#include <algorithm>

#include "engine/render/MeshRenderer.h"
#include "engine/render/RenderWorld.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

void SightBlocker::OnEnable() {
    shown = Owner().Get<MeshRenderer>();
    RenderWorld::Get().sightBlockers.push_back(this);
}

void SightBlocker::OnDisable() { std::erase(RenderWorld::Get().sightBlockers, this); }

// Without a renderer it counts as solid; with an enabled one, a null material prevents that, an
// empty list doesn't.
bool SightBlocker::IsSolid() const {
    if (!shown) return true;
    return shown->Enabled() && std::ranges::all_of(shown->SharedMaterials(), [](const auto& material) {
               return material && material->tint.a >= 1;
           });
}

}  // namespace Engine
