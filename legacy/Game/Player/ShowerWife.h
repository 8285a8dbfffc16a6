#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Hollwick {

/// Shows a picture of the player's partner in a frame at home. Hidden if there is none.
class ShowerWife : public Engine::Component {
public:
    Engine::Ref<Engine::MeshRenderer> me_Renderers;  // the frame, with room for a picture

    void OnEnable() override;

private:
    void SelectedWifeHead();
};

}  // namespace Hollwick
