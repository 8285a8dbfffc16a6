#pragma once

#include <string>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Box;
class Label;
}  // namespace Engine

namespace Trekmont::UISystem {

/// How heavy the things in a container are, without what is attached to them, and how heavy they may get.
class ContainerWeightUI : public PlayerUIBehaviour {
public:
    std::string m_ContainerName;  // of the player's
    int m_Decimals = 1;
    Engine::Ref<Engine::Label> m_WeightText;
    Engine::Ref<Engine::Box> m_WeightBar;

    void OnAttachment() override;

private:
    void OnContainerChanged();
};

}  // namespace Trekmont::UISystem
