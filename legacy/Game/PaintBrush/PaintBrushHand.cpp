#include "legacy/Game/PaintBrush/PaintBrushHand.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/PaintBrush/HouseWalls.h"

namespace Hollwick {

void PaintBrushHand::BeginWork() {
    Announce("On Paint");
    const auto met = LooksAt(reach);
    if (!met || met->object->Layer() != Engine::Layers::Wall) return;
    auto* walls = met->object->GetInParents<HouseWalls>();
    if (walls && walls->Paint()) strokeSound.PlayAtPosition(met->point);
}

}  // namespace Hollwick
