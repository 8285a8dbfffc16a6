#pragma once

#include <string>

#include "engine/core/Math.h"
#include "engine/input/KeyCode.h"
#include "store/Game/Input/InputKeyType.h"
#include "store/UI/KeyboardUI/ActionKeys.h"

namespace Engine {
class SceneObject;
}
namespace Trekmont::UISystem {
class KeyboardUI_Template;
}

namespace Velmora {

/// Makes the action keys around the right thumb. They are hidden until there is something to do.
class ActionKeyMaker {
public:
    explicit ActionKeyMaker(Engine::SceneObject& corner);

    struct Look {
        std::string name;  // its text in the table, if it doesn't change
        std::string icon;
        int leads = ActionKeys::NeverLeads;
        Engine::Vec2 cell{0};
    };
    Trekmont::UISystem::KeyboardUI_Template& Add(const Look& look, Inputs::InputKeyType binding);
    Trekmont::UISystem::KeyboardUI_Template& Add(const Look& look, Engine::KeyCode keyCode);
    /// One that has its place elsewhere.
    static Trekmont::UISystem::KeyboardUI_Template& AddApart(Engine::SceneObject& parent, const Look& look,
                                                             Engine::KeyCode keyCode);

private:
    Engine::SceneObject& corner;
    ActionKeys& places;
};

}  // namespace Velmora
