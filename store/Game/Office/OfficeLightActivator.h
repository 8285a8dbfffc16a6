#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Switches its first child on for the evening: lights that aren't needed by day.
class OfficeLightActivator : public Engine::Component {
public:
    void OnEnable() override;
};

}  // namespace Velmora::Game
