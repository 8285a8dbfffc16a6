#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "store/Game/PlaceableController/DisplayRule.h"
#include "store/Game/PlaceableController/PlaceableAreaPropertyData.h"

namespace Velmora {
class OutlinableZumo;
}

namespace Velmora::Game {

class PlaceableInteractInfo;

/// Furniture that shows goods, with its slots and its outline.
class PlaceableAreaBase : public Engine::Component {
public:
    PlaceableAreaPropertyData placeableAreaPropertyData;
    /// In the order in which a mannequin is dressed. If empty, all slots below this object.
    std::vector<Engine::Ref<PlaceableInteractInfo>> placeableInteractInfoList;
    Engine::Ref<OutlinableZumo> outlinableZumo;  // if not set, the nearest one above

    /// When the player looks at the whole display; its slots have outlines of their own.
    virtual void OnHoverStart();
    virtual void OnHoverEnd();

    bool Is(PlaceableType type) const { return placeableAreaPropertyData.Is(type); }
    const DisplayRule& Rule() const { return DisplayRule::Of(placeableAreaPropertyData.placeableType); }

    void OnWake() override;

protected:
    bool hoverActive = false;
};

}  // namespace Velmora::Game
