#pragma once

#include <string>
#include <string_view>

#include "engine/input/KeyCode.h"

namespace Velmora::Inputs {

/// What players read for a key: short names for mouse buttons, nothing for none.
std::string_view ShownNameOf(Engine::KeyCode key);
/// The icon that stands for a mouse button; empty for keys with a name.
std::string PictureOf(Engine::KeyCode key);

}  // namespace Velmora::Inputs
