#include "content/camp/FloorOnGrass.h"

#include <cmath>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "framework/Building/Buildable.h"

namespace Velmora {

void FloorOnGrass::OnFrame() {
    using namespace Trekmont::BuildingSystem;
    if (covers || Owner().Get<Buildable>()->ActivationState() != BuildableActivationState::Placed) return;
    covers = true;
    const auto* plants = Engine::Scenes::FindObject("plants");
    for (std::size_t i = 0; plants && i < plants->ChildCount(); ++i) {
        auto& plant = plants->Child(i);
        const auto place = Owner().PointToLocal(plant.Position());
        if (!plant.name.starts_with("tuft") || std::abs(place.x) > side || std::abs(place.z) > side) continue;
        below.emplace_back(plant.Get<Engine::MeshRenderer>())->SetEnabled(false);
    }
}

void FloorOnGrass::OnDestroy() {
    for (const auto& plant : below)
        if (plant) plant->SetEnabled(true);
}

}  // namespace Velmora
