#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Box;
class Label;
}  // namespace Engine

namespace Trekmont::UISystem {

class ItemContainerUI;

/// How heavy the things in a container are, and how heavy they may get.
class ContainerWeightUI : public PlayerUIBehaviour {
public:
    Engine::Ref<ItemContainerUI> m_Container;
    Engine::Ref<Engine::Label> m_WeightText;
    Engine::Ref<Engine::Box> m_WeightBar;

    void OnInterfaceUpdate() override;

private:
    float shown = -1;
};

}  // namespace Trekmont::UISystem
