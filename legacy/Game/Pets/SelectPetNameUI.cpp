/*
 * Asks for a name and hands it to whoever called Ask, through a callback kept until the button is
 * clicked. Only the button calls it, and the next Ask replaces it.
 */
#include "legacy/Game/Pets/SelectPetNameUI.h"

#include <algorithm>
#include <utility>

#include "engine/text/Utf8.h"
#include "engine/ui/Widgets.h"

namespace Hollwick {
namespace {

/// Spaces don't count.
int LengthOf(const std::string& name) {
    // With the default minimum of 2, "a b" counts as 2 and is enough, while "a " counts as 1 and
    // isn't.
    return Engine::Utf8::Count(name) - static_cast<int>(std::ranges::count(name, ' '));
}

}  // namespace

void SelectPetNameUI::OnWake() {
    Instance = this;
    inputField->characterLimit = maxCharacterLimit;
    inputField->OnChanged.Add(this, [this](const std::string& name) {
        doneNameButton->SetInteractable(LengthOf(name) >= minCharacterLimit);
    });
    doneNameButton->OnClick.Add(this, &SelectPetNameUI::NameDoneButonClick);
}

void SelectPetNameUI::Ask(std::function<void(const std::string&)> then) {
    whenNamed = std::move(then);
    inputField->SetTextQuietly("");
    // Locked by hand, because the quiet change of text above doesn't run the length check.
    doneNameButton->SetInteractable(false);
    Open();
    inputField->Focus();
}

void SelectPetNameUI::NameDoneButonClick() {
    Close();
    whenNamed(inputField->Text());
}

}  // namespace Hollwick
