#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class CanvasGroup;
class Label;
}  // namespace Engine

namespace Trekmont {
class ICustomActionManager;
struct CustomActionParams;
}  // namespace Trekmont

namespace Trekmont::UISystem {

/// Keeps touches from what lies below it while the player is busy with a timed action. It shows nothing itself.
class CustomActionProgressUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    Engine::Ref<Engine::Label> m_LoadTxt;

    void OnAttachment() override;
    void OnDetachment() override;

private:
    void OnActionStart(const CustomActionParams& action);
    void OnActionEnd();

    Engine::Ref<ICustomActionManager> m_ActionManager;
};

}  // namespace Trekmont::UISystem
