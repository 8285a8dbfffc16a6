#include "store/Managers/GameManager.h"

#include "engine/input/Input.h"
#include "engine/storage/Preferences.h"
#include "legacy/Utility/ReverseHelperZumo.h"
#include "settings/IAppliedSettings.h"
#include "store/UI/MainMenu/MainMenuUI.h"
#include "store/Utility/ZumoCursorControl.h"

namespace Velmora::Game {

using Tunewell::IAppliedSettings;

void GameManager::OnEnable() { WhileEnabled(IAppliedSettings::onApplySettings, this, &GameManager::UpdateSettings); }

void GameManager::OnStart() {
    locale = Engine::Preferences::GetString(Trekmont::UISystem::MainMenuUI::LocalePreference);
    UpdateSettings();
}

void GameManager::OnFrame() {
    if (!Engine::Input::WentDown(Engine::KeyCode::M)) return;
    cursorActive = !cursorActive;
    Utility::ZumoCursorControl::SetCursorActiveNew(cursorActive);
}

void GameManager::UpdateSettings() {
    if (const auto& settings = IAppliedSettings::Current) {
        useProductFillOutlineHelper = settings->UseProductFillOutlineHelper();
    }
}

bool GameManager::IsArabicLetter() const { return ReverseHelperZumo::IsRightToLeft(locale); }

}  // namespace Velmora::Game
