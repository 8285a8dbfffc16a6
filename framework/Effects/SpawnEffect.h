#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Template;
}

namespace Trekmont {

/// Makes a short effect there, such as a puff of dust, and clears it away when it is over.
void SpawnEffect(const Engine::Template& effect, Engine::Vec3 place, Engine::Quat turned = Engine::NoRotation);

}  // namespace Trekmont
