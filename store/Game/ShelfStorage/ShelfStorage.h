#pragma once

#include "store/Game/PlaceableController/TakeItemType.h"
#include "store/Game/ShelfStorage/ShelfStorageBase.h"

namespace Velmora {
class OutlinableZumo;
}

namespace Velmora::Game {

class Placeable;
class ShelfTakeItemPoints;

/// A storage that is a piece of furniture: it can't be packed while anything is on it.
class ShelfStorage : public ShelfStorageBase {
public:
    inline static Engine::StaticEvent<> PlaceableFillStart, PlaceableFillEnd;  // the player looks at it, or away

    Engine::Ref<Placeable> placeable;  // if not set, the nearest one above
    TakeItemType takeItemType = TakeItemType::Mid;
    /// Those of the nearest object above; may be none.
    Engine::Ref<ShelfTakeItemPoints> ShelfItemTakePoints;

    void OnHoverStart();
    void OnHoverEnd();

    void OnWake() override;
    void OnEnable() override;

private:
    Engine::Ref<OutlinableZumo> outlinableZumo;
    bool hoverActive = false;
};

}  // namespace Velmora::Game
