#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {
class PanelUI;
}

namespace Velmora {

/// Comes in from its side of the screen when its panel is shown.
class SlidesIn : public Engine::Component {
public:
    Engine::Ref<Trekmont::UISystem::PanelUI> panel;

    void OnWake() override;

private:
    void Slide(bool shown);
};

}  // namespace Velmora
