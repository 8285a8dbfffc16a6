#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// Part of the view of the shop that only disturbs while the player sits at the computer: editors that he opens there
/// show the shop, too.
class HiddenAtComputer : public Engine::Component {
public:
    void OnEnable() override;

private:
    void Show(bool value);
};

}  // namespace Velmora::UI
