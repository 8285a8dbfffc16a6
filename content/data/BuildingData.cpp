#include "content/data/BuildingData.h"

#include "content/data/Palette.h"
#include "engine/core/Colour.h"
#include "framework/Building/PlaceableDatabase.h"

namespace Velmora {

std::shared_ptr<Trekmont::PlaceableDatabase> MakeBuildingData() {
    using namespace Engine::Layers;
    auto data = std::make_shared<Trekmont::PlaceableDatabase>();
    data->m_PlacementAllowedMaterial = Hologram({0.27f, 0.92f, 0.82f, 0.52f});
    data->m_PlacementDeniedMaterial = Hologram({1, 0.42f, 0.32f, 0.56f});
    data->m_BuildableMask = Building;
    data->m_BuildablePreviewMask = TransparentFx;
    data->m_FreePlacementMask = Engine::MaskOf(Building, TransparentFx);
    data->m_EntityMask = Engine::MaskOf(Player, People);
    return data;
}

}  // namespace Velmora
