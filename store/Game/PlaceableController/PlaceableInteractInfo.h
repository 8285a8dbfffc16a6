#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// One slot of a display: a row of a shelf, a body part of a mannequin. It holds products of one kind.
class PlaceableInteractInfo : public Engine::Component {
public:
    /// Where people stand to reach it.
    std::vector<Engine::Ref<Engine::SceneObject>> itemTakePoints;

    const std::vector<Engine::Ref<Engine::SceneObject>>& ItemTakePoints() const { return itemTakePoints; }
    int PlacedProductsCount() const { return placedProductsCount; }
    void SetPlacedProductsCount(int value) { placedProductsCount = value; }
    /// Of the kind that it last held.
    std::string lastProductSpecialId;
    bool HasProduct(std::string_view specialId) const {
        return placedProductsCount > 0 && lastProductSpecialId == specialId;
    }

private:
    int placedProductsCount = 0;
};

}  // namespace Velmora::Game
