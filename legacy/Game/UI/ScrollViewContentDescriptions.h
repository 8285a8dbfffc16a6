#pragma once

#include "engine/core/Ref.h"

namespace Engine {
class Label;
}

namespace Hollwick {

/// One of the lines that describe an entry.
struct ScrollViewContentDescriptions {
    Engine::Ref<Engine::Label> descripton;
};

}  // namespace Hollwick
