/*
 * Fills a dropdown with the languages' names and keeps it in step with the selected locale. A pick
 * runs Choose, which stores the code and selects the locale; the selection event then updates the
 * dropdown. The names come from the settings and the codes from Localisation. Only the index links
 * them, so both lists need the same order.
 */
#include "store/UI/MainMenu/LanguageLoad.h"

#include <algorithm>

#include "engine/storage/Preferences.h"
#include "engine/text/Localisation.h"
#include "engine/text/TextShaping.h"
#include "engine/ui/Widgets.h"
#include "store/Managers/GameSettings.h"
#include "store/UI/MainMenu/MainMenuUI.h"

namespace Velmora::UI {

using Engine::Localisation;
using Engine::Preferences;
using Trekmont::UISystem::MainMenuUI;

void LanguageLoad::OnWake() {
    std::vector<Engine::Wording> options;
    for (const auto& language : Game::Settings::GameSettings::Instance->languageList) {
        options.emplace_back(Engine::TextShaping::ToVisual(language));
    }
    dropDown->SetOptions(std::move(options));
    dropDown->OnChanged.Add(this, &LanguageLoad::Choose);
}

void LanguageLoad::OnEnable() {
    // The event reports only later selections, so the present one is shown here.
    ShowSelected();
    WhileEnabled(Localisation::OnSelected, [this](const Engine::Locale&) { ShowSelected(); });
}

void LanguageLoad::ShowSelected() { dropDown->SetQuietly(Chosen()); }

int LanguageLoad::Chosen() {
    const auto& locales = Localisation::Available();
    // With nothing stored yet, the locale in use counts as the choice.
    const auto code = Preferences::GetString(MainMenuUI::LocalePreference, Localisation::Selected().code);
    const auto chosen = std::ranges::find(locales, code, &Engine::Locale::code);
    // A stored code that is no longer available falls back to the first entry.
    return chosen == locales.end() ? 0 : static_cast<int>(chosen - locales.begin());
}

void LanguageLoad::Choose(int index) {
    // An index outside the list throws here, before anything is stored.
    const auto code = Localisation::Available().at(static_cast<std::size_t>(index)).code;
    // Saved first: listeners to the change already read it.
    Preferences::SetString(MainMenuUI::LocalePreference, code);
    Preferences::Save();
    Localisation::Select(code);
}

}  // namespace Velmora::UI
