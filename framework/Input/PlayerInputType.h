#pragma once

namespace Trekmont::InputSystem {

/// How long a button asks for its thing: while it is held; or also, after a short tap, until the next one.
enum class PlayerInputType : int { Hold, Toggle };

}  // namespace Trekmont::InputSystem
