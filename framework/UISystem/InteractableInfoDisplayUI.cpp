/*
 * Chooses which displayer describes the thing under the crosshair, and passes hover changes and
 * interaction progress on to it. OnAttachment builds the table from kinds to displayers, then
 * subscribes and handles the current hover at once. One displayer is active at a time, and it is
 * hidden before another takes over.
 */
#include "framework/UISystem/InteractableInfoDisplayUI.h"

#include "engine/scene/SceneObject.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/UISystem/IInteractableInfoDisplayer.h"
#include "framework/Vitals/IHealthManager.h"

namespace Trekmont::UISystem {

void InteractableInfoDisplayUI::OnAttachment() {
    m_ObjectInfoDisplayers.clear();
    for (auto* displayer : Owner().GetAllInChildren<IInteractableInfoDisplayer>(Engine::Inactive::Include)) {
        // An earlier displayer keeps its kind when a later one names the same, so the order of the
        // children decides.
        for (const auto& kind : displayer->InteractableTypes()) m_ObjectInfoDisplayers.try_emplace(kind, displayer);
    }
    m_InteractionHandler = GetModule<IInteractionHandler>();
    if (!m_InteractionHandler) return;
    m_InteractionHandler->onHoverInfoChanged.Add(this, &InteractableInfoDisplayUI::OnHoverInfoChanged);
    m_InteractionHandler->onInteractProgressChanged.Add(this, &InteractableInfoDisplayUI::SetInteractionProgress);
    OnHoverInfoChanged(m_InteractionHandler->Hover());  // a continued game may begin in front of something
}

void InteractableInfoDisplayUI::OnDetachment() {
    if (!m_InteractionHandler) return;
    m_InteractionHandler->onHoverInfoChanged.Remove(this, &InteractableInfoDisplayUI::OnHoverInfoChanged);
    m_InteractionHandler->onInteractProgressChanged.Remove(this, &InteractableInfoDisplayUI::SetInteractionProgress);
}

void InteractableInfoDisplayUI::OnHoverInfoChanged(std::shared_ptr<const HoverInfo> hover) {
    auto* interactable = hover && hover->IsInteractable() ? hover->Interactable.Get() : nullptr;
    auto* displayer = interactable ? DisplayerFor(*interactable) : nullptr;
    // Looking from one thing to another with the same displayer only updates it, with no hiding
    // and showing in between.
    const bool changes = m_ActiveInfoDisplayer != displayer;
    if (changes && m_ActiveInfoDisplayer) m_ActiveInfoDisplayer->HideInfo();
    m_ActiveInfoDisplayer = displayer;
    if (!displayer) return;
    displayer->UpdateInfo(*interactable);
    if (changes) displayer->ShowInfo(*interactable);
}

void InteractableInfoDisplayUI::HideDisplayer() {
    // The displayer stays the active one, so that ShowDisplayer can bring it back.
    if (m_ActiveInfoDisplayer) m_ActiveInfoDisplayer->HideInfo();
}

void InteractableInfoDisplayUI::ShowDisplayer() {
    const auto* health = GetModule<IHealthManager>();
    const auto hover = m_InteractionHandler ? m_InteractionHandler->Hover() : nullptr;
    // A player without a health module counts as alive.
    const bool isAlive = !health || health->IsAlive();
    if (!isAlive || !m_ActiveInfoDisplayer || !hover || !hover->IsInteractable()) return;
    m_ActiveInfoDisplayer->UpdateInfo(*hover->Interactable);
    m_ActiveInfoDisplayer->ShowInfo(*hover->Interactable);
}

void InteractableInfoDisplayUI::SetInteractionProgress(float progress) {
    if (m_ActiveInfoDisplayer) m_ActiveInfoDisplayer->SetInteractionProgress(progress);
}

IInteractableInfoDisplayer* InteractableInfoDisplayUI::DisplayerFor(const IInteractable& interactable) const {
    // The exact class is tried first, then the entry for everything. A class derived from a listed
    // one isn't matched by it, and goes to the general displayer unless it is listed itself.
    for (const std::type_index kind : {std::type_index(typeid(interactable)), std::type_index(typeid(IInteractable))}) {
        const auto displayer = m_ObjectInfoDisplayers.find(kind);
        // An entry whose displayer is gone is passed over, so the general one can still step in.
        if (displayer != m_ObjectInfoDisplayers.end() && displayer->second) return displayer->second.Get();
    }
    return nullptr;
}

}  // namespace Trekmont::UISystem
