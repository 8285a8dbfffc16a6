#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Wording;
}
namespace Trekmont::InputSystem {
class PlayerWieldablesInput;
}
namespace Trekmont::UISystem {
class KeyboardUI_Template;
}
namespace Trekmont {
class IBuildingController;
class IWieldableDropHandler;
}  // namespace Trekmont

namespace Velmora {

/// The action keys for what is in the hands. Each is there only while it does something.
class WieldableKeys : public Trekmont::UISystem::PlayerUIBehaviour {
public:
    Engine::Ref<Trekmont::UISystem::KeyboardUI_Template> use, aim, reload, drop;

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    /// Chop, throw, fire: whatever it would do now.
    void NameUse();

    Engine::Ref<Trekmont::InputSystem::PlayerWieldablesInput> input;
    const Engine::Wording* named = nullptr;  // what the key says now
    Engine::Ref<Trekmont::IWieldableDropHandler> dropper;
    Engine::Ref<Trekmont::IBuildingController> building;
};

}  // namespace Velmora
