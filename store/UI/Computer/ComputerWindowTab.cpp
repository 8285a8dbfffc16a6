#include "store/UI/Computer/ComputerWindowTab.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "engine/text/Wording.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/Caption.h"
#include "store/UI/Computer/PageTabButtonTemplate.h"
#include "store/UI/Shop/TabsButton.h"

namespace Velmora::Game::Computer::UI {

using Engine::Wording;
using Velmora::UI::Caption;

bool ComputerWindowTab::IsOpen() const { return Owner().ActiveSelf(); }

void ComputerWindowTab::OpenUI() {
    Owner().SetActive(true);
    ShowTabs();
    if (!tabButtonsTemplates.empty()) OnClickTabButton(0);
    Appear();
}

void ComputerWindowTab::Appear() {
    if (!uiDotWeen) return OnOpenUI();
    constexpr float Seconds = 0.15f;
    auto& group = *uiDotWeen;
    Engine::Tween::KillAll(group);
    group.alpha = 0;
    Engine::Tween::Value(
        group, [&group] { return group.alpha; }, [&group](float value) { group.alpha = value; }, 1, Seconds)
        .Unscaled()
        .OnComplete([this] { OnOpenUI(); });
}

void ComputerWindowTab::CloseUI() {
    if (!IsOpen()) return;
    if (uiDotWeen) Engine::Tween::KillAll(*uiDotWeen);
    Owner().SetActive(false);
    OnCloseUI();
}

void ComputerWindowTab::ShowTabs() {
    SetupTabButtons();
    UpdateLevelUI();
}

void ComputerWindowTab::SetupTabButtons() {
    if (!tabButtonsTemplates.empty()) return;
    for (const auto& tab : pageTabsSettings) {
        auto& head = *Engine::Ui::AddCopy(*tabSpawnParent, *tabButtonPrefab).Get<PageTabButtonTemplate>();
        head.Owner().name = tab.nameLocalizeEntryName;
        head.button->SetText(Wording(tab.nameLocalizeTableName, tab.nameLocalizeEntryName));
        head.button->SetIcon(tab.icon);
        head.levelText->SetText(Caption::Level(tab.unlockLevel));
        head.movement->OnSelect.Add(
            this, [this, index = static_cast<int>(tabButtonsTemplates.size())] { OnClickTabButton(index); });
        tabButtonsTemplates.emplace_back(head);
    }
}

bool ComputerWindowTab::IsLocked(const PageTabButtonSetting& tab) {
    const auto* profile = PlayerDatabase::Instance();
    return profile && profile->level < tab.unlockLevel;
}

void ComputerWindowTab::UpdateLevelUI() {
    for (std::size_t i = 0; i < tabButtonsTemplates.size(); ++i) {
        tabButtonsTemplates[i]->levelParent->SetActive(IsLocked(pageTabsSettings[i]));
    }
}

void ComputerWindowTab::OnClickTabButton(int buttonIndex) {
    const auto& tab = pageTabsSettings.at(static_cast<std::size_t>(buttonIndex));
    if (IsLocked(tab)) {
        const Wording refusal("General2", "Level insufficient");
        return Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(refusal.Shaped(), true);
    }
    CloseAllTabs();
    const auto& head = *tabButtonsTemplates[static_cast<std::size_t>(buttonIndex)];
    head.button->SetSelected(true);
    head.movement->Select();
    if (tab.panel) tab.panel->OpenUI();
}

void ComputerWindowTab::CloseAllTabs() {
    for (const auto& head : tabButtonsTemplates) {
        head->button->SetSelected(false);
        head->movement->UnSelect();
    }
    for (const auto& tab : pageTabsSettings) {
        if (tab.panel) tab.panel->CloseUI();
    }
}

}  // namespace Velmora::Game::Computer::UI
