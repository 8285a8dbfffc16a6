/*
 * Copies the player's design for one type of person onto the uniform's own material, when enabled
 * and whenever that type's design changes.
 */
#include "store/Game/Office/Workers/WorkerUniform.h"

#include "engine/render/MeshRenderer.h"
#include "store/Game/ProductPaint/IProductPaintsManager.h"
#include "store/Game/ProductPaint/PaintSceneEvents.h"

namespace Velmora::Game {

void WorkerUniform::OnEnable() {
    WhileEnabled(PaintSceneEvents::OnWorkerUniformCustomized, [this](PersonType wearer) {
        if (wearer == personType) SetWorkerUniform();
    });
    // Changes made while this was disabled went unheard, so it catches up here.
    SetWorkerUniform();
}

void WorkerUniform::SetWorkerUniform() {
    const auto& paints = IProductPaintsManager::Instance;
    const auto design = paints ? paints->GetWorkerMaterial(personType) : nullptr;
    // Without a design the uniform stays as it is.
    if (!design || !uniformSkinned) return;
    auto& shirt = uniformSkinned->OwnMaterial();  // the arms in its mesh keep their skin
    using enum Engine::Material::Slot;
    for (const auto slot : {Main, Second}) shirt.slots[slot] = design->slots[slot];
    shirt.texture = design->texture;
    shirt.textureOffset = design->textureOffset;
    shirt.textureScale = design->textureScale;
}

}  // namespace Velmora::Game
