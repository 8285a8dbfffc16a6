#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Marks a part of an outdoor set that is paved like the ground in front of the office.
class OfficeOutsideGround : public Engine::Component {};

}  // namespace Hollwick
