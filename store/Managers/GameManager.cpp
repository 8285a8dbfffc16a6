#include "store/Managers/GameManager.h"

#include "engine/storage/Preferences.h"
#include "legacy/Utility/ReverseHelperZumo.h"
#include "settings/IAppliedSettings.h"
#include "store/UI/MainMenu/MainMenuUI.h"

namespace Velmora::Game {

using Tunewell::IAppliedSettings;

void GameManager::OnEnable() { WhileEnabled(IAppliedSettings::onApplySettings, this, &GameManager::UpdateSettings); }

void GameManager::OnStart() {
    locale = Engine::Preferences::GetString(Trekmont::UISystem::MainMenuUI::LocalePreference);
    UpdateSettings();
}

void GameManager::UpdateSettings() {
    if (const auto& settings = IAppliedSettings::Current) {
        useProductFillOutlineHelper = settings->UseProductFillOutlineHelper();
    }
}

bool GameManager::IsArabicLetter() const { return ReverseHelperZumo::IsRightToLeft(locale); }

}  // namespace Velmora::Game
