#pragma once

#include <optional>

#include "engine/physics/Physics.h"
#include "engine/text/Wording.h"
#include "framework/Wieldables/Blockers.h"
#include "framework/Wieldables/IUseHandler.h"
#include "framework/Wieldables/Wieldable.h"
#include "store/UI/Refusal.h"

namespace Hollwick {

/// A tool of the wheel, and the hand that holds it. It works while its key is held down.
class ToolHand : public Trekmont::WieldableSystem::Wieldable, public Trekmont::WieldableSystem::IUseHandler {
public:
    Engine::Wording useText;  // on the key

    /// Its key is shown only while this is true.
    virtual bool IsOfUse() const { return true; }

    void Use(Trekmont::WieldableSystem::UsePhase usePhase) override;
    void RegisterUseBlocker(const Engine::Object& blocker) override { useBlockers.Register(blocker); }
    void UnregisterUseBlocker(const Engine::Object& blocker) override { useBlockers.Unregister(blocker); }
    void OnDisable() override { End(); }

protected:
    virtual void BeginWork() {}
    virtual void Work(float /*seconds*/) {}
    /// Also called when the tool is put away while working.
    virtual void EndWork() {}

    /// The surface that the player looks at, if it is near enough.
    std::optional<Engine::RayHit> SurfaceInView(float distance) const;
    /// Tells the player to come closer if he aims at such a thing from just out of reach.
    template <class Thing>
    void AskCloserTo(float reach) const {
        const auto seen = SurfaceInView(2 * reach);
        const auto* thing = seen ? Thing::At(seen->point) : nullptr;
        if (thing && IsBeyond(thing->Owner().Position(), reach)) Velmora::UI::Refusal::Say("ComeCloser");
    }

private:
    /// False for a player who stands in front of the thing and aims past it.
    bool IsBeyond(Engine::Vec3 place, float reach) const;
    void End();

    bool isWorking = false;
    Trekmont::WieldableSystem::Blockers useBlockers;
};

}  // namespace Hollwick
