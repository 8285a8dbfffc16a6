#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// A part of the view that would disturb the player while he talks, or sits at the computer, whose editors show the
/// shop too.
class HidesWithHud : public Engine::Component {
public:
    void OnEnable() override;

private:
    void Follow();
    void Show(bool value);
};

}  // namespace Velmora::UI
