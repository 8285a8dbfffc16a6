#include "legacy/Game/People/TenantSelectionUI.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/Abilities/IQuestManager.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Game/People/TenantCard.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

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
    card.button->OnClick.Set(this, [this, houseNo = data.houseNo] {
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
