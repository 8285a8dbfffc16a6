#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
}

namespace Velmora::Game {

/// The sound of all customers: a murmur that grows with their number, and the doorbell for each who comes in.
class ShopCrowd : public Engine::Component {
public:
    Engine::Ref<Engine::AudioSource> murmur, bell;
    float doorway = 0;  // x; the shop lies beyond it

    void OnFrame() override;

private:
    int CountInside() const;

    int inside = 0;
};

}  // namespace Velmora::Game
