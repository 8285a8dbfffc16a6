#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

namespace Settings {
class GameSettings;
}
class PlayerDatabase;

/// For components that often need the settings and the profile. Either may be none.
class VelmoraMono : public Engine::Component {
protected:
    static const Settings::GameSettings* GameSettings();
    static Game::PlayerDatabase* PlayerDatabase();
};

}  // namespace Velmora::Game
