#pragma once

#include <string_view>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Engine {
class InputField;
class SolidText;
}  // namespace Engine

namespace Velmora::Game {

/// Writes on solid letters, and teaches nothing in spite of its name. What is typed goes by an input field that nobody
/// sees, and so gets the phone's keyboard.
class TextInputTutorial : public Engine::Component {
public:
    Engine::Ref<Engine::SolidText> TextElement;
    Engine::Ref<Engine::SceneObject> Caret;
    Engine::Ref<Engine::InputField> field;
    int maxCharacterCount = 10;

    void SetText(std::string_view text);
    /// The caret stands at the end of the text.
    void SetAcceptInput(bool value);
    void OpenKeyboard();
    /// In bytes of the text.
    std::size_t CaretPosition() const;

    void OnWake() override;
    void OnLateFrame() override;

private:
    void UpdateCaretPoisiton();
    /// The caret is red where no more letters fit.
    void ShowFull();

    bool AccpetInput = false;
    Engine::Colour usual;  // the caret's
};

}  // namespace Velmora::Game
