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

/// Brings what the player chose on the wheel into his hand, however fast he changes his mind. Whatever else he takes up
/// or sits down to needs his hands, too: the tool comes back afterwards.
class HandTools : public Trekmont::CharacterBehaviour {
public:
    Engine::Ref<const Engine::Template> trashHand;  // for what he picked up; it goes before any tool

    /// Not at a table, in a car or in a talk, where there is no crosshair either, nor with something in the arms.
    static bool IsFree();

    void OnEnable() override;
    void OnFrame() override;

private:
    using IWieldable = Trekmont::WieldableSystem::IWieldable;

    void Take(const HandToolInfo* tool);

    IWieldable* Made(HandTool tool, const Engine::Template& hand);

    std::map<HandTool, Engine::Ref<IWieldable>> made;  // when it is first taken
    Engine::Ref<IWieldable> wanted;
};

}  // namespace Hollwick
