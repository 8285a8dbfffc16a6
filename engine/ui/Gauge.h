#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// On a Box that shows an amount: it fills from the side where one begins to read.
class Gauge : public Component {};

}  // namespace Engine
