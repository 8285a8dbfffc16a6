#include "content/data/BuildingData.h"

#include "content/data/Palette.h"
#include "engine/core/Colour.h"
#include "framework/Building/PlaceableDatabase.h"

namespace Velmora {

std::shared_ptr<Trekmont::PlaceableDatabase> MakeBuildingData() {
    using namespace Engine::Layers;
    auto data = std::make_shared<Trekmont::PlaceableDatabase>();
    data->m_PlacementAllowedMaterial = Hologram({0.13f, 0.73f, 0.67f, 0.66f});
    data->m_PlacementDeniedMaterial = Hologram({0.94f, 0.35f, 0.25f, 0.66f});
    data->m_BuildableMask = Building;
    data->m_BuildablePreviewMask = TransparentFx;
    data->m_FreePlacementMask = Engine::MaskOf(Building, TransparentFx);
    data->m_EntityMask = Engine::MaskOf(Player, People);
    return data;
}

}  // namespace Velmora
