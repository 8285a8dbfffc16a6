#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Label;
}

namespace Velmora::UI {

/// At the register: a hint beside the product to be clicked next.
class ScanHint : public Trekmont::UISystem::PlayerUIBehaviour {
public:
    Engine::Ref<Engine::SceneObject> bubble;
    Engine::Ref<Engine::Label> productName;

    void OnInterfaceUpdate() override;
};

}  // namespace Velmora::UI
