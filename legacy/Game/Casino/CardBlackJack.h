#pragma once

#include <functional>
#include <string>

#include "engine/scene/Component.h"

namespace Casino {

/// One mesh holds all fifty-two cards; this selects the one to show.
class CardBlackJack : public Engine::Component {
public:
    std::function<void(const std::string& print)> show;
};

}  // namespace Casino
