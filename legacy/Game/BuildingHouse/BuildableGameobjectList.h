#pragma once

#include <vector>

#include "engine/core/Ref.h"

namespace Hollwick {

class SitePart;

/// One side of a building site: what a worker puts up before he looks for other work.
struct BuildableGameobjectList {
    std::vector<Engine::Ref<SitePart>> buildables;
};

}  // namespace Hollwick
