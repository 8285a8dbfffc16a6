#pragma once

#include <string_view>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Engine {
class InputField;
class SolidText;
}  // namespace Engine

namespace Velmora::Game {

/// Types on solid letters; despite its name, it isn't a tutorial. A hidden input field receives the text, and so opens
/// the phone's keyboard.
class TextInputTutorial : public Engine::Component {
public:
    Engine::Ref<Engine::SolidText> TextElement;
    Engine::Ref<Engine::SceneObject> Caret;  // may be none
    Engine::Ref<Engine::InputField> field;
    int maxCharacterCount = 10;

    void SetText(std::string_view text);
    /// Puts the caret at the end of the text.
    void SetAcceptInput(bool value);
    void OpenKeyboard();
    /// A byte offset into the text.
    std::size_t CaretPosition() const;

    void OnWake() override;
    void OnLateFrame() override;

private:
    void UpdateCaretPoisiton();
    /// Makes the caret red when no more letters fit.
    void ShowFull();

    bool AccpetInput = false;
    Engine::Colour usual;  // the caret's usual colour
};

}  // namespace Velmora::Game
