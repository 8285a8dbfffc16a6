#pragma once

#include <memory>

namespace Velmora {

namespace Game::Settings {
class GameSettings;
}

/// As authored in assets/data/settings.json.
std::shared_ptr<Game::Settings::GameSettings> LoadGameSettings();

}  // namespace Velmora
