#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Stays beside the hour in the shop's top bar, whose width depends on the language.
class BesideClock : public Engine::Component {
public:
    void OnLateFrame() override;
};

}  // namespace Velmora
