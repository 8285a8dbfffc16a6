#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// Part of the view that only disturbs while the player sits at the computer, where editors show the shop, too, and
/// while he talks.
class HiddenAtComputer : public Engine::Component {
public:
    void OnEnable() override;

private:
    void Follow();
    void Show(bool value);
};

}  // namespace Velmora::UI
