#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// F5 shows and hides what lies below its object, for administrators alone.
class DebugConsoleHelper : public Engine::Component {
public:
    void OnFrame() override;
};

}  // namespace Velmora
