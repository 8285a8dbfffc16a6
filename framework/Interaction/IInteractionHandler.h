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
    /// For one frame: a button that hasn't acted yet is down for what he sees. However fast he turns, a tap is for what
    /// it was aimed at.
    virtual void KeepHover() = 0;
    /// For who reaches farther than his arm. Only those layers are looked at, past everything else.
    virtual void SetRayDistance(float distance, Engine::LayerMask layers = Engine::AllLayers) = 0;
    virtual void ResetRayDistance() = 0;
    /// What is under the crosshair could be used, but for what the player is busy with.
    virtual bool IsKeptFromUsing() const = 0;
};

}  // namespace Trekmont
