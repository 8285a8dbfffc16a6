#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// Marks a Box that shows an amount: it fills from the side where lines of text begin.
class Gauge : public Component {};

}  // namespace Engine
