#pragma once

namespace Trekmont::InputSystem {

/// How long a button stays on: while it is held; or, after a short tap, also until the next one.
enum class PlayerInputType : int { Hold, Toggle };

}  // namespace Trekmont::InputSystem
