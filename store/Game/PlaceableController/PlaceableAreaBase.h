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
    /// In the order in which a mannequin is dressed. All slots below, when none were named.
    std::vector<Engine::Ref<PlaceableInteractInfo>> placeableInteractInfoList;
    Engine::Ref<OutlinableZumo> outlinableZumo;  // the nearest above, unless set

    /// For whoever looks at the whole display; its slots draw their own lines.
    virtual void OnHoverStart();
    virtual void OnHoverEnd();

    bool Is(PlaceableType type) const { return placeableAreaPropertyData.Is(type); }
    const DisplayRule& Rule() const { return DisplayRule::Of(placeableAreaPropertyData.placeableType); }

    void OnWake() override;

protected:
    bool hoverActive = false;
};

}  // namespace Velmora::Game
