#pragma once

#include <memory>

#include "engine/core/Event.h"
#include "engine/physics/Layers.h"
#include "framework/_Core/ICharacterModule.h"

namespace Velmora::Inputs {
enum class PlayerActionType : int;
}

namespace Trekmont {

struct HoverInfo;
class IInteractable;

/// Finds what the player looks at, and uses it.
class IInteractionHandler : public virtual ICharacterModule {
public:
    virtual Velmora::Inputs::PlayerActionType CurrentPlayerActionType() const = 0;
    /// None while nothing usable is under the crosshair.
    virtual std::shared_ptr<const HoverInfo> Hover() const = 0;
    virtual float HoveredObjectDistance() const = 0;
    /// 0..1 of a hold.
    virtual float InteractProgress() const = 0;

    Engine::Event<std::shared_ptr<const HoverInfo>> onHoverInfoChanged;
    Engine::Event<float> onInteractProgressChanged;
    Engine::Event<IInteractable*> onInteract;

    /// The input mode changed: only the kinds of objects that fit it can be looked at from here on.
    virtual void StopInteractHandlerNew(Velmora::Inputs::PlayerActionType type) = 0;
    virtual void StartInteraction() = 0;
    virtual void EndInteraction() = 0;
    /// The button was let go.
    void EndInteractionInput() { EndInteraction(); }
    virtual void UpdateHovering() = 0;
    /// Keeps the current target for one frame, while a button is down that hasn't acted yet. However fast the player
    /// turns, a tap is for what it was aimed at.
    virtual void KeepHover() = 0;
    /// For tools that reach farther than an arm. Looks only at those layers, through everything else.
    virtual void SetRayDistance(float distance, Engine::LayerMask layers = Engine::AllLayers) = 0;
    virtual void ResetRayDistance() = 0;
    /// What is under the crosshair could be used, but for what the player is busy with.
    virtual bool IsUseBlocked() const = 0;
};

}  // namespace Trekmont
