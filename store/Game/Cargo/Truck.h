/*
 * A wheel animation behind a flag: the two Move calls only flip it and the frame update reads it,
 * while the truck's position is left to others.
 */
#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Velmora::Game::Cargo {

/// Its wheels turn while it drives.
class Truck : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> wheels;
    Trekmont::SoundPlayer arrived;
    bool moving = false;

    void MoveStart() { moving = true; }
    void MoveStop() { moving = false; }

    void OnFrame() override;
};

}  // namespace Velmora::Game::Cargo
