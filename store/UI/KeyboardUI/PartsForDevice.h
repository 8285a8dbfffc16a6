#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Box;
}

namespace Velmora {

/// Dresses what is pressed elsewhere than among the action keys: some parts are for thumbs, others for mouse and keys.
class PartsForDevice : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> forThumbs, forKeys;
    std::vector<Engine::Ref<Engine::Box>> grounds;  // for thumbs
    float asideForThumbs = 0;                       // how far its own object makes room for them

    void OnWake() override { Dress(); }
    void OnLateFrame() override { Dress(); }

private:
    void Dress();
};

}  // namespace Velmora
