#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Marks what is paved like the ground before the office, in a set of things that stands there.
class OfficeOutsideGround : public Engine::Component {};

}  // namespace Hollwick
