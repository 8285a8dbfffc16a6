#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Hollwick {

/// Shows who lives with the player, in a frame at home. It hangs there only if somebody does.
class ShowerWife : public Engine::Component {
public:
    Engine::Ref<Engine::MeshRenderer> me_Renderers;  // the frame, with room for a picture

    void OnEnable() override;

private:
    void SelectedWifeHead();
};

}  // namespace Hollwick
