#include "framework/Camera/PlayerLookInput.h"

#include <utility>

#include "framework/Camera/CameraFOVHandler.h"
#include "framework/Camera/PlayerLookHandler.h"

namespace Trekmont::InputSystem {

void PlayerLookInput::OnInitialized() {
    Module<ILookHandler>().SetLookInput([this] { return GetInput(); });
}

/// A narrower view turns more slowly; the usual one should turn exactly as far as asked.
Engine::Vec2 PlayerLookInput::GetInput() {
    constexpr float UsualView = CameraSystem::CameraFOVHandler::UsualFOV / PlayerLookHandler::FullSpeedFOV;
    const auto degrees = std::exchange(turned, Engine::Vec2(0)) / UsualView;
    return {-degrees.y, degrees.x};
}

}  // namespace Trekmont::InputSystem
