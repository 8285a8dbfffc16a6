#pragma once

#include "framework/Building/Placeables/Door.h"

namespace Trekmont {

/// Stays shut at night, unless somebody is near when it gets dark: nobody is locked in.
class DayNightDoor : public Door {
public:
    float m_Near = 30;  // metres
    Engine::Wording closedDescriptiontext;

    void OnEnable() override;
    void OnInteract(ICharacter& character) override;

private:
    void ShopsClosed() { StartSequence(CloseUnlessNear()); }
    void ShopsOpened();
    Engine::Sequence CloseUnlessNear();

    bool closedShop = false;
};

}  // namespace Trekmont
