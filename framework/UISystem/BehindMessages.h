#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Text in a header that is hidden while a short message lies over it.
class BehindMessages : public Engine::Component {
public:
    void OnLateFrame() override;
};

}  // namespace Trekmont::UISystem
