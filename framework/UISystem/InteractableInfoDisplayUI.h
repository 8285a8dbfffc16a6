#pragma once

#include <memory>
#include <typeindex>
#include <unordered_map>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont {
struct HoverInfo;
class IInteractable;
class IInteractionHandler;
}  // namespace Trekmont

namespace Trekmont::UISystem {

class IInteractableInfoDisplayer;

/// Hands what the player looks at to the first displayer below that is for its kind, or else to the one for everything.
class InteractableInfoDisplayUI : public PlayerUIBehaviour {
public:
    void OnAttachment() override;
    void OnDetachment() override;

    /// For screens that lie over the view for a while.
    void HideDisplayer();
    void ShowDisplayer();

private:
    void OnHoverInfoChanged(std::shared_ptr<const HoverInfo> hover);
    void SetInteractionProgress(float progress);
    IInteractableInfoDisplayer* DisplayerFor(const IInteractable& interactable) const;

    std::unordered_map<std::type_index, Engine::Ref<IInteractableInfoDisplayer>> m_ObjectInfoDisplayers;
    Engine::Ref<IInteractableInfoDisplayer> m_ActiveInfoDisplayer;
    Engine::Ref<IInteractionHandler> m_InteractionHandler;
};

}  // namespace Trekmont::UISystem
