/*
 * Fills a dropdown with the game's list of sizes on waking and selects the one kept in the
 * preferences. A later choice is saved and then set on the display. The option's own text, such as
 * 1920x1080, is both the saved value and the source of the numbers.
 */
#include "settings/ResolutionLoad.h"

#include <algorithm>
#include <cstdio>

#include "engine/app/Display.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Widgets.h"
#include "store/Managers/GameSettings.h"

namespace Tunewell {

using Engine::Display;
using Engine::Preferences;
using Velmora::Game::Settings::GameSettings;

constexpr const char* Preference = "PLAYER_RESOLUTION";

void ResolutionLoad::SetupList() {
    const auto& sizes = GameSettings::Instance->resolutionList;
    dropDown->SetOptions({sizes.begin(), sizes.end()});
    const auto& options = dropDown->Options();
    // A saved size that the list doesn't contain falls back to entry 0.
    const auto kept = std::ranges::find(options, Engine::Wording(Preferences::GetString(Preference)));
    dropDown->SetQuietly(kept == options.end() ? 0 : static_cast<int>(kept - options.begin()));
}

void ResolutionLoad::OnValueChanged() {
    const auto size = dropDown->Options().at(static_cast<std::size_t>(dropDown->Value())).Read();
    Preferences::SetString(Preference, size);
    Preferences::Save();
    // Starting from the current mode keeps its refresh rate; text without both numbers leaves the
    // display alone.
    auto mode = Display::Current();
    if (std::sscanf(size.c_str(), "%dx%d", &mode.width, &mode.height) == 2) {
        Display::Set(mode, Engine::WindowMode::Fullscreen);
    }
}

}  // namespace Tunewell
