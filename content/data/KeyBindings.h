#pragma once

#include "framework/Input/InputDataHolder.h"

namespace Velmora {

/// The keys until the player chooses others.
Inputs::InputDataHolder KeyBindings();

}  // namespace Velmora
