#include "store/Game/Buildable/MaterialChangerHWK.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Velmora::Game {

void MaterialChangerHWK::Setup(Engine::SceneObject& root) {
    defaultMaterials.clear();
    Setup(root.GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include));
}

void MaterialChangerHWK::Setup(const std::vector<Engine::MeshRenderer*>& renderers) {
    for (auto* renderer : renderers) defaultMaterials.push_back({renderer, renderer->SharedMaterials()});
}

void MaterialChangerHWK::SetMaterialEffect(const std::shared_ptr<Engine::Material>& material) {
    for (const auto& [renderer, materials] : defaultMaterials) {
        if (renderer) renderer->SetSharedMaterials({std::max<std::size_t>(materials.size(), 1), material});
    }
}

void MaterialChangerHWK::SetDefaulthMaterials() {
    for (const auto& [renderer, materials] : defaultMaterials) {
        if (renderer) renderer->SetSharedMaterials(materials);
    }
}

}  // namespace Velmora::Game
