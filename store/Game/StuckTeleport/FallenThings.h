#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Whatever slips through the ground comes back to the shop's door.
class FallenThings : public Engine::Component {
public:
    void OnStart() override;

private:
    Engine::Sequence Watch();
    static void BringBack();
};

}  // namespace Velmora::Game
