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
    inline static Engine::StaticEvent<> PlaceableFillStart, PlaceableFillEnd;  // somebody looks at it, or away

    Engine::Ref<Placeable> placeable;  // the nearest above, unless set
    TakeItemType takeItemType = TakeItemType::Mid;
    /// Of the nearest object above that has them; may be none.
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
