#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Engine {
class Texture;
}

namespace Hollwick {

/// The portrait beside somebody's words.
class TalkPortrait : public Engine::Component {
public:
    std::shared_ptr<const Engine::Texture> texture;
};

}  // namespace Hollwick
