#include "framework/Camera/PlayerLookInput.h"

#include <utility>

#include "framework/Camera/ILookHandler.h"

namespace Trekmont::InputSystem {

void PlayerLookInput::OnInitialized() {
    GetModule<ILookHandler>()->SetLookInput([this] { return GetInput(); });
}

/// A narrower view turns slower, measured by one of 90 degrees; the usual one is to turn as far as was asked.
Engine::Vec2 PlayerLookInput::GetInput() {
    constexpr float UsualView = 69.0f / 90;
    const auto degrees = std::exchange(turned, Engine::Vec2(0)) / UsualView;
    return {-degrees.y, degrees.x};
}

}  // namespace Trekmont::InputSystem
