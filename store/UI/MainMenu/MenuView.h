#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// The menu's camera: it looks east at the shop, shows it beside the menu, and sways a little.
class MenuView : public Engine::Component {
public:
    Engine::Vec3 shop{0};
    float distance = 8;
    float aside = 1.75f;  // to the side not covered by the menu

    void OnWake() override { OnFrame(); }
    void OnFrame() override;
};

}  // namespace Velmora::UI
