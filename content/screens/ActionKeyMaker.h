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
        ActionKeys::Hint hint = ActionKeys::Hint::Column;
    };
    Trekmont::UISystem::KeyboardUI_Template& Add(const Look& look, Inputs::InputKeyType binding);
    Trekmont::UISystem::KeyboardUI_Template& Add(const Look& look, Engine::KeyCode keyCode);
    /// A key that is always there, on the right side of the page that has the others, that far down.
    static Trekmont::UISystem::KeyboardUI_Template& AddAtSide(Engine::SceneObject& page, const Look& look,
                                                              Inputs::InputKeyType binding, float fromTop);

private:
    Trekmont::UISystem::KeyboardUI_Template& Make(Engine::SceneObject& parent, const Look& look,
                                                  Engine::KeyCode keyCode, float fromTop);

    Engine::SceneObject& corner;
    ActionKeys& places;
};

}  // namespace Velmora
