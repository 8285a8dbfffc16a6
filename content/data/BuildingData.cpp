/*
 * Makes the database for building, with a teal hologram where a piece may stand, a red one where
 * it may not, and the layer masks to test against.
 */
#include "content/data/BuildingData.h"

#include "content/data/Palette.h"
#include "engine/core/Colour.h"
#include "framework/Building/PlaceableDatabase.h"

namespace Velmora {

std::shared_ptr<Trekmont::PlaceableDatabase> MakeBuildingData() {
    using namespace Engine::Layers;
    auto data = std::make_shared<Trekmont::PlaceableDatabase>();
    data->m_PlacementAllowedMaterial = Hologram({0.10f, 0.86f, 0.80f, 0.62f});
    data->m_PlacementDeniedMaterial = Hologram({0.96f, 0.08f, 0.14f, 0.66f});
    data->m_BuildableMask = Building;
    data->m_BuildablePreviewMask = TransparentFx;
    // Covers standing pieces and previews together, where the two masks above take one each.
    data->m_FreePlacementMask = Engine::MaskOf(Building, TransparentFx);
    data->m_EntityMask = Engine::MaskOf(Player, People);
    return data;
}

}  // namespace Velmora
