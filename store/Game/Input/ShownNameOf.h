#pragma once

#include <string>
#include <string_view>

#include "engine/input/KeyCode.h"
#include "engine/text/Wording.h"

namespace Velmora::Inputs {

/// The name on a key, as players read it: short for mouse buttons, empty for no key.
Engine::Wording ShownNameOf(Engine::KeyCode key);
/// The icon that stands for a mouse button; empty for keys with a name.
std::string PictureOf(Engine::KeyCode key);

}  // namespace Velmora::Inputs
