#pragma once

#include <vector>

#include "engine/core/Ref.h"

namespace Engine {
class Template;
}

namespace Velmora {

/// Who lives in the town, or wants to. Each can own a house, look for one, or rent it.
const std::vector<Engine::Ref<const Engine::Template>>& HousePeople();

}  // namespace Velmora
