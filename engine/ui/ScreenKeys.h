#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {

class Button;
class InputField;

/// Keys on the screen for who types with his fingers, on devices that show none themselves: figures beside a field for
/// numbers, else the letters of the chosen language. They go when the typing ends.
class ScreenKeys : public Component {
public:
    static void ShowFor(InputField& field);
    void OnFrame() override;

private:
    void AddFigures(SceneObject& panel);
    void AddLetters(SceneObject& panel);
    Button& AddKey(SceneObject& row, const std::string& letter);
    void SetCapitals(bool value);

    struct Letter {
        Ref<Button> key;
        std::string small, capital;
    };
    Ref<InputField> field;
    Ref<Button> shift;
    std::vector<Letter> letters;
    bool capitals = false;
};

}  // namespace Engine
