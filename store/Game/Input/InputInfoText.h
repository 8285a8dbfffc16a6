#pragma once

#include <string_view>

#include "engine/input/KeyCode.h"
#include "engine/scene/Component.h"
#include "store/Game/Input/InputKeyType.h"

namespace Engine {
class Label;
}

namespace Velmora::Inputs {

/// Shows the key that an action is bound to.
class InputInfoText : public Engine::Component {
public:
    Engine::Ref<Engine::Label> textmesh;
    InputKeyType inputType = InputKeyType::Throw;

    static std::string_view ShownNameOf(Engine::KeyCode key);

    void OnEnable() override;

private:
    void Refresh();
};

}  // namespace Velmora::Inputs
