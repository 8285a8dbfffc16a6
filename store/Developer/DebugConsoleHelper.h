#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// F5 shows and hides its object's children, for administrators only.
class DebugConsoleHelper : public Engine::Component {
public:
    void OnFrame() override;
};

}  // namespace Velmora
