#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {

class Button;
class InputField;

/// Keys on the screen for players who type with their fingers, on devices that show none themselves: digits beside a
/// field for numbers, else the letters of the chosen language. They disappear when the typing ends.
class OnScreenKeyboard : public Component {
public:
    static void ShowFor(InputField& field);
    /// What was typed on them since the last call.
    static std::string TakeTyped();
    void OnFrame() override;

private:
    void AddFigures(SceneObject& panel);
    void AddLetters(SceneObject& panel);
    Button& AddKey(SceneObject& row, const std::string& letter, const std::string& capital);
    void AddEraser(SceneObject& row, float width);
    void SetCapitals(bool value);

    struct Letter {
        Ref<Button> key;
        std::string small, capital;
    };
    Ref<InputField> field;
    Ref<Button> shift, eraser;
    std::vector<Letter> letters;
    std::string typed;
    int erased = 0;  // how often the held eraser has repeated
    bool capitals = false;
    bool hasCapitals = true;  // else that key switches to Latin letters and back
};

}  // namespace Engine
