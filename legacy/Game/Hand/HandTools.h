#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Engine {
class Template;
}
namespace Trekmont {
class IWieldablesController;
namespace WieldableSystem {
class Wieldable;
}
}  // namespace Trekmont

namespace Hollwick {

/// Brings what the player chose on the wheel into his hand, however fast he changes his mind. Whatever else he takes up
/// or sits down to needs his hands, too: the tool comes back afterwards.
class HandTools : public Trekmont::CharacterBehaviour {
public:
    struct Tool {
        Engine::StaticEvent<>* opens;
        Engine::StaticEvent<>* closes;
        Engine::Ref<const Engine::Template> prefab;
        Engine::Ref<Trekmont::WieldableSystem::Wieldable> made;  // when it is first taken
    };
    std::vector<Tool> tools;

    /// Not at a table, in a car or in a talk, where there is no crosshair either, nor with something in the arms.
    static bool IsFree();

    void OnEnable() override;
    void OnFrame() override;

private:
    void Take(Tool& tool);

    Engine::Ref<Trekmont::WieldableSystem::Wieldable> wanted;
};

}  // namespace Hollwick
