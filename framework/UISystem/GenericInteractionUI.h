#pragma once

#include "engine/scene/Component.h"
#include "framework/UISystem/GenericInteractionEvents.h"
#include "framework/UISystem/IInteractableInfoDisplayer.h"

namespace Engine {
class Label;
class Rect;
class Ring;
}  // namespace Engine

namespace Trekmont::UISystem {

/// Names whatever can be used and has no displayer of its own, and has the on-screen buttons offered for it.
class GenericInteractionUI : public Engine::Component,
                             public IInteractableInfoDisplayer,
                             public GenericInteractionEvents {
public:
    Engine::Ref<Engine::SceneObject> m_Panel;
    Engine::Ref<Engine::Rect> m_Bubble;  // with the texts
    Engine::Ref<Engine::Label> m_InteractableNameText;
    Engine::Ref<Engine::Label> m_DescriptionText;
    Engine::Ref<Engine::Ring> m_InteractProgressImg;

    const Kinds& InteractableTypes() const override { return m_InteractableTypes; }
    void ShowInfo(IInteractable& interactable) override { GenericInteractionStart(interactable); }
    void UpdateInfo(IInteractable& interactable) override;
    void SetInteractionProgress(float interactProgress) override;
    void HideInfo() override;

    void OnEnable() override;
    void OnStart() override;

private:
    void NameBy(int button);
    void Read() { NameBy(m_Next); }
    void Detach();
    void PlaceBubble(const IInteractable& interactable);
    void OnDescriptionChanged();

    static const Kinds m_InteractableTypes;
    Engine::Ref<IInteractable> m_AttachedInteractable;
    int m_Next = 0;  // of its buttons: what the words are about
};

}  // namespace Trekmont::UISystem
