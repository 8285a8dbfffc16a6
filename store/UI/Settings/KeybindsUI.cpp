/*
 * Makes a row for each binding that may be shown, waits for a key and saves the choice. SelectKey
 * starts the wait, OnFrame picks up the press, and ChangeKey stores it and settles clashes with
 * other actions. Rows and the current selection hold indexes into Bindings(), so its order must
 * not change once the rows exist.
 */
#include "store/UI/Settings/KeybindsUI.h"

#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "store/Game/Input/InputManager.h"
#include "store/UI/Settings/InputInfoText.h"
#include "store/UI/Settings/KeybindUI_Template.h"

namespace Velmora::UI {

using Engine::KeyCode;
using Inputs::InputData;

namespace {

Inputs::InputDataHolder& Holder() { return Inputs::InputManager::Instance->inputDataHolder; }
std::vector<InputData>& Bindings() { return Holder().inputs; }

Engine::Wording Text(std::string_view entry) { return Engine::Wording("KeybindsTable", std::string(entry)); }

}  // namespace

void KeybindsUI::OnEnable() {
    RefreshUI();
    // The question whether to save would lie below this one.
    WhileEnabled(Engine::Application::OnQuitRequested, [this](auto&) { StopWaiting(); });
}

void KeybindsUI::OnStart() {
    // The index counts hidden bindings too: if only binding 1 is hidden, the first two rows hold 0
    // and 2.
    for (std::size_t i = 0; i < Bindings().size(); ++i) {
        if (!Bindings()[i].showInKeybindsUI) continue;
        auto& row =
            *Trekmont::UISystem::RightToLeftMirror::Make(*rowTemplate, *contentParent).Get<KeybindUI_Template>();
        row.selectKeycodeButton->OnClick.Add(this, [this, i] { SelectKey(i); });
        row.resetButton->OnClick.Add(this, [this, i] { ResetButtonClick(i); });
        templates.push_back({i, row});
    }
    StopWaiting();
    RefreshUI();
}

void KeybindsUI::RefreshUI() {
    for (const auto& [input, row] : templates) {
        const auto& binding = Bindings()[input];
        row->inputNameText->SetText(Text(NameOf(binding.inputKeyType)));
        // Refresh looks the key up by this type, so it has to be set first.
        row->currentInputText->inputType = binding.inputKeyType;
        row->currentInputText->Refresh();
    }
}

void KeybindsUI::SelectKey(std::size_t input) {
    currentSelectedInputData = input;
    waitingForPressKey = true;
    warningMessageText->SetText(Text("Press a key.."));
    warningMessagesParent->SetActive(true);
}

// `keycode` is the key that a reset returns to, `selectedKeycode` the one in use. Going through
// ChangeKey settles clashes for a reset as well.
void KeybindsUI::ResetButtonClick(std::size_t input) { ChangeKey(input, Bindings()[input].keycode); }

void KeybindsUI::StopWaiting() {
    waitingForPressKey = false;
    warningMessagesParent->SetActive(false);
}

/// Closing the settings cancels the choice of a key.
void KeybindsUI::OnDisable() {
    if (waitingForPressKey) StopWaiting();
}

/// Touch screens have no Escape, so a tap cancels; a mouse click may be a mistake, and doesn't.
void KeybindsUI::OnPointerClick(Engine::PointerEvent&) {
    if (waitingForPressKey && Engine::Input::UsesTouch()) StopWaiting();
}

void KeybindsUI::OnFrame() {
    using Engine::Input;
    if (!waitingForPressKey || !Input::AnyKeyWentDown()) return;
    // The press is consumed so that nothing else reacts to the same Escape.
    if (Input::ConsumePress(KeyCode::Escape)) return StopWaiting();
    // These two buttons can't be chosen here; the wait simply goes on.
    if (Input::WentDown(KeyCode::Mouse0) || Input::WentDown(KeyCode::Mouse1)) return;
    const auto key = Input::FirstWentDown();
    Input::ConsumePress(key);
    // A refused key changes the message but doesn't end the wait, so the player can try another.
    if (!Holder().CanHave(Bindings()[currentSelectedInputData], key)) {
        return warningMessageText->SetText(Text("Key is fixed"));
    }
    StopWaiting();
    ChangeKey(currentSelectedInputData, key);
}

void KeybindsUI::ChangeKey(std::size_t input, KeyCode key) {
    auto& binding = Bindings()[input];
    // Read before the change overwrites it, because a clashing action may get this key.
    const auto oldKey = binding.selectedKeycode;
    binding.ChangeKeybindAndSave(key);
    ChangeGroupKeyCodes(binding, oldKey);
    RefreshUI();
    // Listeners are told last, when the exchanged keys of the other actions are saved too.
    OnKeybindChanged();
}

/// Every action that can't share the new key gets the old one in exchange, or a spare one if it can't have that.
void KeybindsUI::ChangeGroupKeyCodes(const InputData& changed, KeyCode oldKeycode) {
    for (auto& other : Bindings()) {
        // The loop also meets the changed binding itself, so MustDiffer has to be false for a
        // binding compared with itself.
        const bool clashes =
            other.showInKeybindsUI && other.selectedKeycode == changed.selectedKeycode && other.MustDiffer(changed);
        if (!clashes) continue;
        // If Jump moves from Space to E and Use had E, Use gets Space. Each exchange is saved
        // before the next action is checked, so a second clashing action can find the old key
        // taken and gets a spare one.
        const bool swaps =
            oldKeycode != KeyCode::None && Holder().CanHave(other, oldKeycode) && !Holder().IsTaken(other, oldKeycode);
        other.ChangeKeybindAndSave(swaps ? oldKeycode : Holder().GetUnusedKey());
    }
}

}  // namespace Velmora::UI
