/*
 * Declares the state that looking and using share from frame to frame. A look fills m_HoverInfo
 * and the distance; a press copies the hovered object into m_Interactable, and holds keeps the
 * sequences that drive the progress. Flags carry a mode change, a rest or a pause over to the next
 * look. Reach and layers can be changed for a time, and startRayDistance serves to bring the reach
 * back.
 */
#pragma once

#include <vector>

#include "engine/physics/Physics.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Interaction/InteractionType.h"
#include "framework/Interaction/PasserByInView.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

/// The player's eye and hand for things that can be used.
class InteractionHandler : public CharacterBehaviour, public IInteractionHandler {
public:
    Engine::Ref<Engine::SceneObject> m_View;
    // The value it has at OnInitialized is the one ResetRayDistance goes back to.
    float m_RaycastDistance = 2.5f;
    float m_RaycastRadius = 0.15f;  // how far beside the crosshair a thing may lie
    Engine::Triggers m_TriggerInteraction = Engine::Triggers::Ignore;
    // The layers given to SetRayDistance can only narrow this mask, not add to it.
    Engine::LayerMask m_LayerMask = Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::Player);

    Velmora::Inputs::PlayerActionType CurrentPlayerActionType() const override { return currentPlayerActionType; }
    std::shared_ptr<const HoverInfo> Hover() const override { return m_HoverInfo; }
    float HoveredObjectDistance() const override { return m_HoveredObjectDistance; }
    bool IsUseBlocked() const override;
    float InteractProgress() const override { return m_InteractionProgress; }

    void StopInteractHandlerNew(Velmora::Inputs::PlayerActionType type) override;
    void StartInteraction() override;
    // These act at once, however long the first is to be held.
    void StartInteractionSecondButton();
    void StartInteractionThirdButton();
    void EndInteraction() override;
    void UpdateHovering() override;
    void KeepHover() override { m_KeepsHover = true; }
    void SetRayDistance(float distance, Engine::LayerMask layers) override;
    void ResetRayDistance() override;

    void OnEnable() override;
    void OnFrame() override;
    void OnLateFrame() override;

protected:
    void OnInitialized() override;

private:
    // Set by LookAway as the distance for an empty view; it doesn't limit the ray.
    static constexpr float NothingNear = 10;

    void OnPause();
    // No hover has to be restored: the pause dropped it, and the next look begins it anew.
    void OnUnpause() { m_Paused = false; }
    void LookAhead();
    void Detect();
    bool CanHover(const IInteractable& interactable) const;
    void LookAway();
    void SeeAnew();
    void LetGo();
    bool TakeHovered();
    void Interact();
    void InteractSecondButton();
    void InteractThirdButton();
    Engine::Sequence Hold();
    void SetProgress(float value);

    Velmora::Inputs::PlayerActionType currentPlayerActionType{};
    InteractionType currentInteractType = InteractionType::Default;
    std::shared_ptr<const HoverInfo> m_HoverInfo;
    // What m_HoverInfo was before the latest look. UpdateHovering compares the two by pointer.
    std::shared_ptr<const HoverInfo> m_LastHoveredInfo;
    Engine::Ref<IInteractable> m_Interactable;  // used now, or last
    // More than one when the button is pressed again during a hold. EndInteraction stops them all
    // together.
    std::vector<Engine::SequenceHandle> holds;
    PasserByInView passerByInView;
    float m_HoveredObjectDistance = NothingNear;
    float startRayDistance = 0;
    Engine::LayerMask seenLayers = Engine::AllLayers;  // of those in m_LayerMask
    float m_InteractionProgress = 0;
    bool m_IsUseBlocked = false;
    bool m_IsOnCooldown = false;  // what he looks at
    bool m_HasLetGo = false;      // since a change of mode, without having looked again
    bool m_KeepsHover = false;
    bool m_Paused = false;
};

}  // namespace Trekmont
