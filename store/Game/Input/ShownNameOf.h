#pragma once

#include <string_view>

#include "engine/input/KeyCode.h"

namespace Velmora::Inputs {

/// What players read for a key: short names for mouse buttons, nothing for none.
std::string_view ShownNameOf(Engine::KeyCode key);

}  // namespace Velmora::Inputs
