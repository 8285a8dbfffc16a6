/*
 * Lists the possible partners as cards and stores the number of the chosen one in PlayerCharacter,
 * then leads the player home. The list gets its length at each opening and has its cards filled by
 * Fill; a separate button answers that he lives alone.
 */
#include "legacy/Game/Player/WifeSelectionMenuUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/NavigationMap/NavigationMap.h"
#include "legacy/Game/Player/PlayerCharacter.h"
#include "legacy/Game/UI/FaceCard.h"

namespace Hollwick {

void WifeSelectionMenuUI::OnWake() {
    Instance = this;
    people->fill = [this](Engine::SceneObject& card, int entry) { Fill(*card.Get<FaceCard>(), entry); };
    // Nobody is -1, which counts as an answer, unlike the starting value of -2, so the question
    // isn't asked again.
    aloneButton->OnClick.Add(this, [this] { Choose(PlayerCharacter::Nobody); });
}

void WifeSelectionMenuUI::OnOpened() { people->SetCount(GameSettings::Instance->wifeAvatarsListByWifeIndex.size()); }

void WifeSelectionMenuUI::Fill(FaceCard& card, int index) {
    const auto& settings = *GameSettings::Instance;
    const auto& wife = settings.wifeAvatarsListByWifeIndex.at(static_cast<std::size_t>(index));
    const auto dollars = [](int sum) { return Engine::FormatDollars(sum); };
    wife.Sprite.ShowIn(*card.portrait);
    card.name->SetText(wife.name);
    card.ShowFacts({wife.about,
                    {"PlayerTable",
                     "Brings home",
                     {dollars(settings.wifeAddMoneyDailyMin), dollars(settings.wifeAddMoneyDailyMax)}}});
    card.button->SetText({"PlayerTable", "Choose"});
    // Set instead of Add, because a card that is filled again must not keep the click for its
    // former entry.
    card.button->OnClick.Set(this, [this, index] { Choose(index); });
}

void WifeSelectionMenuUI::Choose(int index) {
    PlayerCharacter::Instance->ChooseWife(index);
    Close();
    NavigationMap::Instance->LeadHome();
}

}  // namespace Hollwick
