/*
 * Asks for the character at the start of a new game and then passes on to the question about the
 * partner. OnFrame opens the page once the player exists and loading is over; the cards are made
 * at the first opening and kept. Clicking a card or typing in it selects it. Its next button
 * stores the choice in PlayerCharacter, after which OnFrame has no more reason to open this page.
 */
#include "legacy/Game/Player/CharacterSelectionMenuUI.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Player/CharacterSelectionTemplate.h"
#include "legacy/Game/Player/PlayerCharacter.h"
#include "legacy/Game/Player/WifeSelectionMenuUI.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

/// Waits until it is certain that no saved game has the answer.
void CharacterSelectionMenuUI::OnFrame() {
    const auto* levels = Trekmont::LevelManager::Instance();
    const bool isReady = Trekmont::Player::LocalPlayer() && !(levels && levels->IsLoading());
    if (!isReady || IsOpen()) return;
    const auto& character = *PlayerCharacter::Instance;
    if (!character.IsChosen()) Open();
    else if (!character.IsWifeChosen()) WifeSelectionMenuUI::Instance->Open();  // he left the game at that question
}

void CharacterSelectionMenuUI::OnOpened() {
    if (characterSelectionTemplateList.empty()) SetupTemplates();
    Select(0);
}

void CharacterSelectionMenuUI::SetupTemplates() {
    for (const auto& character : GameSettings::Instance->characters) {
        // The index is the card's place in the list and also the number that gets saved, so
        // reordering the characters would change who is chosen in existing saves. Card 0 gets the
        // wording "Player1".
        const std::size_t index = characterSelectionTemplateList.size();
        auto& card = *Engine::Ui::AddCopy(*m_SpawnRoot, *m_MapSelectionTemplate).Get<CharacterSelectionTemplate>();
        card.Setup(character, {"PlayerNameTable", "Player" + std::to_string(index + 1)});
        card.card->OnClick.Add(this, [this, index] { Select(index); });
        // Selecting again at each change of the text also refreshes the next button, which depends
        // on the name.
        card.inputField->OnChanged.Add(this, [this, index](const std::string&) { Select(index); });
        card.nextButton->OnClick.Add(this, [this, index] { NextButtonClick(index); });
        characterSelectionTemplateList.emplace_back(card);
    }
}

void CharacterSelectionMenuUI::Select(std::size_t index) {
    for (std::size_t i = 0; i < characterSelectionTemplateList.size(); ++i)
        characterSelectionTemplateList[i]->Select(i == index);
}

void CharacterSelectionMenuUI::NextButtonClick(std::size_t index) {
    const auto& card = *characterSelectionTemplateList[index];
    if (!card.HasName()) return;
    if (card.NameEdited()) Velmora::GAZumo::SendEvent("CharacterNameEdited");
    PlayerCharacter::Instance->Choose(static_cast<int>(index), card.Name());
    Close();
    WifeSelectionMenuUI::Instance->Open();
}

}  // namespace Hollwick
