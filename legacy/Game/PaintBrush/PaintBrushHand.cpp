/*
 * Finds the surface in view on every frame, and gives the brush the colour of its next coat. The
 * result is kept in aimedAt, which tells whether the tool is of use and which surface a stroke
 * paints.
 */
#include "legacy/Game/PaintBrush/PaintBrushHand.h"

#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/PaintBrush/HouseWalls.h"

namespace Hollwick {

HouseWalls* PaintBrushHand::Walls() const {
    const auto met = SurfaceInView(reach);
    const auto layers = Engine::MaskOf(Engine::Layers::Wall, Engine::Layers::Ground);
    if (!met || !(Engine::MaskOf(met->object->Layer()) & layers)) return nullptr;
    auto* walls = met->object->GetInParents<HouseWalls>();
    // Both sides of a front wall may share one object, so the point that was hit picks the side.
    return walls ? &walls->SideOf(met->point) : nullptr;
}

void PaintBrushHand::OnFrame() {
    auto* walls = Walls();
    const auto next = walls ? walls->NextColour() : std::nullopt;
    aimedAt = next ? walls : nullptr;
    if (next) brush->OwnMaterial().slots[Engine::Material::Main] = *next;
}

void PaintBrushHand::BeginWork() {
    Announce("On Paint");
    // Silent if the house can't be painted after all.
    if (aimedAt && aimedAt->Paint()) strokeSound.PlayAtPosition(aimedAt->Owner().Position());
}

}  // namespace Hollwick
