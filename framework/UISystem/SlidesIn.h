#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

class PanelUI;

/// Comes in from its side of the screen when its panel is shown.
class SlidesIn : public Engine::Component {
public:
    Engine::Ref<PanelUI> panel;

    void OnWake() override;
    void OnEnable() override;

private:
    void Slide(bool shown);
};

}  // namespace Trekmont::UISystem
