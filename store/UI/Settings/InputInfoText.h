#pragma once

#include "engine/scene/Component.h"
#include "store/Game/Input/InputKeyType.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace Velmora::Inputs {

/// Always says which key the player has chosen for something.
class InputInfoText : public Engine::Component {
public:
    Engine::Ref<Engine::Label> textmesh;
    Engine::Ref<Engine::Image> mouse;  // replaces the text for a mouse button
    InputKeyType inputType{};

    void OnEnable() override;
    void Refresh();
};

}  // namespace Velmora::Inputs
