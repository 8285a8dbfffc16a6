#include "legacy/Game/PaintBrush/PaintBrushHand.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/PaintBrush/HouseWalls.h"

namespace Hollwick {

void PaintBrushHand::BeginWork() {
    Announce("On Paint");
    const auto met = LooksAt(reach);
    const auto layers = Engine::MaskOf(Engine::Layers::Wall, Engine::Layers::Ground);
    if (!met || !(Engine::MaskOf(met->object->Layer()) & layers)) return;
    auto* walls = met->object->GetInParents<HouseWalls>();
    if (walls && walls->SideOf(met->point).Paint()) strokeSound.PlayAtPosition(met->point);
}

}  // namespace Hollwick
