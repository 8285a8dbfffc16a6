#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Trekmont::BuildingSystem {
class Placeable;
}

namespace Trekmont::UISystem {

/// The piece in hand, between the one before and the one after it.
class CustomBuildablesSelectionUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::SceneObject> m_Panel;
    Engine::Ref<Engine::Image> m_PreviousImg, m_CurrentImg, m_NextImg;
    Engine::Ref<Engine::Label> m_Name;
    Engine::Ref<Engine::Button> m_Previous, m_Next;

    void OnAttachment() override;

private:
    void CurrentPlaceableChanged(BuildingSystem::Placeable* placeable);
};

}  // namespace Trekmont::UISystem
