#include "legacy/Game/People/TenantSelectionUI.h"

#include <array>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/Abilities/IQuestManager.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

void TenantCard::Show(const CaseData& data) const {
    const auto& people = GameSettings::Instance->tabkablePeoplePrefabs;
    const auto& person = people.at(static_cast<std::size_t>(data.avatarIndex) % people.size())->Prototype();
    const auto& tenant = *person.Get<HousePeopleController>();
    tenant.avatar.ShowIn(*face);
    constexpr std::array Grounds{"#DAD3EC", "#F5D8A4", "#F1C7C0", "#CFE0EC"};
    ground->style.fill =
        Engine::Colour::FromHex(Grounds.at(static_cast<std::size_t>(data.avatarIndex) % Grounds.size()));
    name->SetText(tenant.characterName);
    house->SetText({"Houses", "House number", {std::to_string(data.houseNo)}});
}

void TenantSelectionUI::OnWake() {
    Instance = this;
    close->OnClick.Add(this, &TenantSelectionUI::Close);
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, cases.at(static_cast<std::size_t>(entry))); };
    canvas->SetActive(false);
}

void TenantSelectionUI::OnFrame() {
    if (canvas->ActiveSelf() && Engine::Input::WentDown(Engine::KeyCode::Escape)) Close();
}

void TenantSelectionUI::Open(std::vector<CaseData> newCases, Trekmont::ICharacter& who,
                             std::function<void(int)> newOnChosen) {
    cases = std::move(newCases);
    player = who;
    onChosen = std::move(newOnChosen);
    player->QuestManager()->DialogueStart();
    EventManager::CloseGameUI(true, false, true);
    canvas->SetActive(true);
    list->SetCount(cases.size());
}

void TenantSelectionUI::Fill(Engine::SceneObject& row, const CaseData& data) {
    const auto& card = *row.Get<TenantCard>();
    card.Show(data);
    card.button->OnClick.Clear();
    card.button->OnClick.Add(this, [this, houseNo = data.houseNo] {
        Close();
        onChosen(houseNo);
    });
}

void TenantSelectionUI::Close() {
    canvas->SetActive(false);
    player->QuestManager()->DialogueCancel();
    EventManager::ActiveGameUI(true, false, true);
}

}  // namespace Hollwick
