#pragma once

#include "store/Game/PlaceableController/TakeItemType.h"
#include "store/Game/ShelfStorage/ShelfStorageBase.h"
#include "store/ScriptableObjects/Furnitures/PlaceableType.h"

namespace Engine {
class Collider;
}
namespace Velmora {
class OutlinableZumo;
}

namespace Velmora::Game {

class Placeable;
class ShelfTakeItemPoints;

/// A storage that is a piece of furniture: it lights up when looked at, and can't be packed while anything is on it.
class ShelfStorage : public ShelfStorageBase {
public:
    PlaceableType placeableType = PlaceableType::Shelf;
    TakeItemType takeItemType = TakeItemType::Mid;
    Engine::Ref<Placeable> placeable;  // the nearest above, unless set
    Engine::Ref<OutlinableZumo> outlinableZumo;
    Engine::Ref<ShelfTakeItemPoints> takeItemPoints;
    inline static Engine::StaticEvent<> PlaceableFillStart, PlaceableFillEnd;

    void OnHoverStart();
    void OnHoverEnd();

    void OnWake() override;
    void OnEnable() override;

private:
    bool hoverActive = false;
};

}  // namespace Velmora::Game
