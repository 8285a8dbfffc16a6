#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// On a button: a double click counts once, for what would otherwise be bought or deleted twice.
class IgnoresDoubleClicks : public Component {};

}  // namespace Engine
