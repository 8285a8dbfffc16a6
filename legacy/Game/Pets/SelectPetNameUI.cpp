#include "legacy/Game/Pets/SelectPetNameUI.h"

#include <algorithm>
#include <utility>

#include "engine/ui/Widgets.h"

namespace Hollwick {
namespace {

/// Letters, not bytes; a row of blanks is no name.
int LengthOf(const std::string& name) {
    const auto begins = [](char byte) { return byte != ' ' && (static_cast<unsigned char>(byte) & 0xC0) != 0x80; };
    return static_cast<int>(std::ranges::count_if(name, begins));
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
    doneNameButton->SetInteractable(false);
    Open();
    inputField->Focus();
}

void SelectPetNameUI::NameDoneButonClick() {
    Close();
    whenNamed(inputField->Text());
}

}  // namespace Hollwick
