#pragma once

#include "store/Game/Input/InputDataHolder.h"

namespace Velmora {

/// The keys until the player chooses others.
Inputs::InputDataHolder KeyBindings();

}  // namespace Velmora
