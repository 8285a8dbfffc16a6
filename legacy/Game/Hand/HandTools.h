#pragma once

#include <map>

#include "framework/_Core/CharacterBehaviour.h"
#include "legacy/Game/HandWheel/HandTool.h"

namespace Trekmont {
namespace WieldableSystem {
class IWieldable;
}
}  // namespace Trekmont

namespace Hollwick {

/// Puts the tool chosen on the wheel into the player's hand, however fast he changes his mind. Picking something up or
/// sitting down puts it away until his hands are free again.
class HandTools : public Trekmont::CharacterBehaviour {
public:
    Engine::Ref<const Engine::Template> trashHand;  // for rubbish that he picked up; shown instead of any tool

    /// False at a table, in a car or in a conversation, where there is no crosshair either, and with something in the
    /// arms.
    static bool IsFree();

    void OnEnable() override;
    void OnFrame() override;

private:
    using IWieldable = Trekmont::WieldableSystem::IWieldable;

    void Take(const HandToolInfo* tool);

    IWieldable* Made(HandTool tool, const Engine::Template& hand);

    std::map<HandTool, Engine::Ref<IWieldable>> made;  // created when first used
    Engine::Ref<IWieldable> wanted;
};

}  // namespace Hollwick
