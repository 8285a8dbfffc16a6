#pragma once

#include "engine/core/Event.h"

namespace Trekmont::WieldableSystem {

/// What the finger does on the button; it is interrupted when something else comes between.
enum class UsePhase : int { Start = 0, Hold = 1, End = 2, Interrupted = 3 };

/// A held item that does something.
class IUseHandler {
public:
    virtual ~IUseHandler() = default;
    /// Raised when it really did something.
    Engine::Event<> onUse;

    virtual void Use(UsePhase usePhase) = 0;
    virtual void RegisterUseBlocker(const Engine::Object& blocker) = 0;
    virtual void UnregisterUseBlocker(const Engine::Object& blocker) = 0;
};

}  // namespace Trekmont::WieldableSystem
