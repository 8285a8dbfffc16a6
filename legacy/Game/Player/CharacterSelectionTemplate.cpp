/*
 * Shows one character with his four abilities as bars, and keeps the suggested name to tell later
 * whether the player has changed it. The menu calls Select on all cards at each choice or change
 * of text.
 */
#include "legacy/Game/Player/CharacterSelectionTemplate.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Player/CharacterUI.h"

namespace Hollwick {

using Engine::ControlStyle;

void CharacterSelectionTemplate::Setup(const CharacterUI& character, const Engine::Wording& newName) {
    name = newName;
    ground->style.fill = character.ground;
    sprite->texture = character.Sprite;
    playerName->SetText(name);
    inputField->SetTextQuietly(name.Read());
    moneySlider->fillAmount = character.money;
    speedSlider->fillAmount = character.speed;
    tradeSlider->fillAmount = character.trade;
    luckSlider->fillAmount = character.luck;
}

void CharacterSelectionTemplate::Select(bool value) {
    card->SetSelected(value);
    playerName->Owner().SetActive(!value);
    inputField->Owner().SetActive(value);
    nextButton->style = value ? ControlStyle::Primary : ControlStyle::Plain;
    // Depends on the name alone, so the button of an unselected card can be used too.
    nextButton->SetInteractable(HasName());
}

const std::string& CharacterSelectionTemplate::Name() const { return inputField->Text(); }
bool CharacterSelectionTemplate::HasName() const { return Name().find_first_not_of(' ') != std::string::npos; }
// Compares exactly: a space added at the end counts as an edit.
bool CharacterSelectionTemplate::NameEdited() const { return Name() != name.Read(); }

}  // namespace Hollwick
