#pragma once

#include <functional>
#include <string>

#include "engine/scene/Component.h"

namespace Casino {

/// One mesh is all fifty-two cards; this tells it which one it is.
class CardBlackJack : public Engine::Component {
public:
    std::function<void(const std::string& print)> show;
};

}  // namespace Casino
