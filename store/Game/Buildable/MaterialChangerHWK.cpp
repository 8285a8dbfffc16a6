/*
 * Swaps the materials of remembered renderers for one effect material and puts them back later.
 * Setup has to run while the normal materials are on, since whatever it finds is what
 * SetDefaulthMaterials restores.
 */
#include "store/Game/Buildable/MaterialChangerHWK.h"

#include <utility>

#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"

namespace Velmora::Game {

void MaterialChangerHWK::Setup(Engine::SceneObject& root) {
    defaultMaterials.clear();
    Setup(root.GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include));
}

void MaterialChangerHWK::Setup(const std::vector<Engine::MeshRenderer*>& renderers) {
    // Adds to the list without clearing it, unlike the other Setup.
    for (auto* renderer : renderers) defaultMaterials.push_back({renderer, renderer->SharedMaterials()});
}

void MaterialChangerHWK::SetMaterialEffect(const std::shared_ptr<Engine::Material>& material) {
    effect = material;
    shown = 1;
    ShowAll(material);
    ShowWriting(false);
}

void MaterialChangerHWK::FadeEffect(float share) {
    // An unchanged share returns early, which saves a new material copy on each frame. Copies are
    // made from effect, so shares don't multiply: 0.5 after 0.5 is still half.
    if (!effect || std::exchange(shown, share) == share) return;
    const auto faded = effect->Copy();  // the original is shared
    faded->tint.a *= share;
    ShowAll(faded);
}

void MaterialChangerHWK::ShowAll(const std::shared_ptr<Engine::Material>& material) {
    for (const auto& [renderer, materials] : defaultMaterials) {
        // Fills each material slot, and at least one.
        if (renderer) renderer->SetSharedMaterials({std::max<std::size_t>(materials.size(), 1), material});
    }
}

void MaterialChangerHWK::SetDefaulthMaterials() {
    effect = nullptr;
    for (const auto& [renderer, materials] : defaultMaterials) {
        if (renderer) renderer->SetSharedMaterials(materials);
    }
    ShowWriting(true);
}

void MaterialChangerHWK::ShowWriting(bool value) const {
    for (auto* board : Owner().GetAllInChildren<Engine::Canvas>(Engine::Inactive::Include)) board->SetEnabled(value);
}

}  // namespace Velmora::Game
