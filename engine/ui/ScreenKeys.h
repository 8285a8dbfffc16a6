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
    int erased = 0;  // raises of the held eraser
    bool capitals = false;
    bool hasCapitals = true;  // else their key brings Latin letters, until it is pressed again
};

}  // namespace Engine
