/*
 * Passes text between an input field and solid letters in the scene, and shows a caret on those
 * letters. Typing reaches the letters through the field's OnChanged, while SetText fills the field
 * quietly and so updates the letters itself. As long as input is accepted, the caret follows the
 * field's position each frame.
 */
#include "store/Game/Office/TextInputTutorial.h"

#include "engine/input/Input.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Standstill.h"
#include "engine/text/Utf8.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"

namespace Velmora::Game {

void TextInputTutorial::OnWake() {
    field->characterLimit = maxCharacterCount;
    field->OnChanged.Add(this, [this](const std::string& text) {
        TextElement->SetText(text);
        ShowFull();
    });
    if (!Caret) return;
    // Read while the caret is still active, as this search doesn't ask for inactive children, and
    // before ShowFull can change the tint.
    usual = Caret->GetInChildren<Engine::MeshRenderer>()->OwnMaterial().tint;
    Caret->SetActive(false);
}

void TextInputTutorial::SetText(std::string_view text) {
    field->SetTextQuietly(text);
    TextElement->SetText(text);
    ShowFull();
}

void TextInputTutorial::ShowFull() {
    if (!Caret) return;
    // Counts characters, not bytes: ten times "é" takes 20 bytes in UTF-8 but just fills a limit
    // of 10.
    const bool isFull = Engine::Utf8::Count(field->Text()) >= maxCharacterCount;
    // Inactive children are included because SetText also runs while the caret is hidden.
    Caret->GetInChildren<Engine::MeshRenderer>(Engine::Inactive::Include)->OwnMaterial().tint =
        isFull ? Engine::Theme::GetColour("danger") : usual;
}

void TextInputTutorial::SetAcceptInput(bool value) {
    AccpetInput = value;
    if (Caret) Caret->SetActive(value);
    // Loads the letters into the field, so typing goes on from what the sign shows.
    if (value) SetText(TextElement->Text());
    else if (field->HasFocus()) Engine::Control::ClearFocus();
}

void TextInputTutorial::OpenKeyboard() { field->Focus(); }
std::size_t TextInputTutorial::CaretPosition() const { return field->Caret(); }

/// With a mouse, the player can type at any time. On touch screens the keyboard would get in the way after moving a
/// slider. While the game stands still, the menu over it has the keys.
void TextInputTutorial::OnLateFrame() {
    if (!AccpetInput || Engine::Standstill::IsHeld()) return;
    const bool isMouseFree = !Engine::Input::UsesTouch() && !Engine::Input::MainPointer().down;
    if (isMouseFree && !field->HasFocus()) field->Focus();
    UpdateCaretPoisiton();
}

void TextInputTutorial::UpdateCaretPoisiton() {
    if (!Caret) return;
    Caret->SetPosition(TextElement->CaretPlace(CaretPosition()));
    Caret->SetLocalScale({1, TextElement->ShownSize(), 1});
}

}  // namespace Velmora::Game
