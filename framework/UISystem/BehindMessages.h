#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Words in a header: gone while a short message lies over them.
class BehindMessages : public Engine::Component {
public:
    void OnLateFrame() override;
};

}  // namespace Trekmont::UISystem
