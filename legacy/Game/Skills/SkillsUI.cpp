/*
 * Lets the player browse the chains of skills on two panels and pay for the next one. A click on a
 * cell goes through Choose, which stores the selection and redraws everything in RefreshList;
 * turning to a panel chooses its first skill in the same way. The unlock button acts on that
 * stored selection, and SkillTree decides whether the purchase succeeds. New skill points also
 * cause a redraw while the page is open.
 */
#include "legacy/Game/Skills/SkillsUI.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Skills/SkillTexts.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/Game/Skills/SkillUI.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::Wording;

namespace {

std::string Points(int count) { return std::to_string(count) + " Xp"; }

}  // namespace

void SkillsUI::OnWake() {
    for (std::size_t chain = 0; chain < cells.size(); ++chain) {
        for (std::size_t id = 0; id < cells[chain].size(); ++id) {
            // The two indices are captured by value, as the loop variables are gone by the time of
            // a click.
            cells[chain][id]->button->OnClick.Add(this, [this, chain, id] { Choose(chain, id); });
        }
    }
    unlockedButton->OnClick.Add(this, &SkillsUI::UnlockButtonClicked);
    openNormalPanelButton->OnClick.Add(this, &SkillsUI::OpenSkillsUI);
    openFarmPanelButton->OnClick.Add(this, &SkillsUI::OpenFarmSkillUI);
}

void SkillsUI::OnEnable() {
    WhileEnabled(Velmora::Game::PlayerDatabase::AddedNewSkillPoint, [this](int) {
        if (IsOpen()) RefreshList();
    });
}

void SkillsUI::OnOpened() {
    Velmora::GAZumo::SendEvent("SkilPanelOpen");
    OpenSkillsUI();
}

/// A player who has looked at the skills has finished that step.
void SkillsUI::OnClosed() {
    constexpr int LookAtSkills = 3;
    // Closing the page at another step of the tutorial must not complete that step.
    if (Velmora::Game::PlayerDatabase::Instance()->tutorialData.currentTutorialIndex == LookAtSkills)
        Velmora::EventManager::TutorialCompleted();
}

void SkillsUI::OpenSkillsUI() {
    // OnOpened calls this method again to choose the panel. IsOpen must be true by then, or the
    // two would call each other without end.
    if (!IsOpen()) return Open();
    constexpr std::size_t Land = 1;
    Turn(false);
    Choose(Land, 0);
}

void SkillsUI::OpenFarmSkillUI() {
    Turn(true);
    // The index counts through all chains, not from the start of the farm's panel: 7 is
    // FarmAnimal.
    Choose(SkillTree::FirstOfFarm, 0);
}

void SkillsUI::Turn(bool toFarm) {
    normalSkillPanel->SetActive(!toFarm);
    farmSkillPanel->SetActive(toFarm);
    openNormalPanelButton->SetSelected(!toFarm);
    openFarmPanelButton->SetSelected(toFarm);
}

void SkillsUI::Choose(std::size_t chain, std::size_t id) {
    selectedType = chain;
    selectedId = id;
    RefreshList();
}

void SkillsUI::UnlockButtonClicked() {
    if (SkillTree::Unlock(SkillTree::Chains.at(selectedType), selectedId)) RefreshList();
}

void SkillsUI::UpdateGlobalXP() { globalXP->SetText(Points(SkillTree::Points())); }

// The outer list of cells must follow the order of SkillTree::Chains, as the same index is used
// for both; a row beyond the tenth would make at() throw.
void SkillsUI::RefreshList() {
    UpdateGlobalXP();
    for (std::size_t i = 0; i < cells.size(); ++i) {
        const auto& chain = SkillTree::Chains.at(i);
        for (std::size_t id = 0; id < cells[i].size(); ++id) {
            // Has is asked first, so a learnt skill is shown as Unlocked whatever IsNext says of
            // it.
            const auto state = SkillTree::Has(chain.skills, id) ? SkillUI::State::Unlocked
                               : SkillTree::IsNext(chain, id)   ? SkillUI::State::Next
                                                                : SkillUI::State::Later;
            cells[i][id]->Show(state);
        }
    }
    // Comes after the loop, since Show would wipe the mark off again.
    cells[selectedType][selectedId]->MakeSelected();

    const auto& chain = SkillTree::Chains.at(selectedType);
    const auto texts = SkillTexts::Of(chain, selectedId);
    skillImage->icon = chain.icon;
    skillNameText->SetText(texts.name);
    skillDescriptionText->SetText(texts.description);
    skillDescriptionText2->SetText(texts.more);

    const bool isNext = SkillTree::IsNext(chain, selectedId);
    unlockedButton->Owner().SetActive(isNext);
    if (!isNext) return;
    const int selectedXP = SkillTree::SkillsOf(chain)[selectedId].xp;
    // Having exactly the price is enough. With 5 points, a skill for 5 can be bought; one for 6
    // shows a lock and "6 Xp", and the button can't be pressed.
    const bool isAffordable = SkillTree::Points() >= selectedXP;
    unlockedButton->SetInteractable(isAffordable);
    unlockedButton->SetIcon(isAffordable ? "" : "lock");
    unlockedButton->SetText(isAffordable ? Wording("SkillTable", "Unlock") + "  " + Points(selectedXP)
                                         : Wording(Points(selectedXP)));
}

}  // namespace Hollwick
