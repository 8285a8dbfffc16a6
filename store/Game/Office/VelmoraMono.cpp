/*
 * Looks up both singletons anew on each call, so a component need not keep a pointer of its own.
 */
#include "store/Game/Office/VelmoraMono.h"

#include "store/Managers/GameSettings.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora::Game {

const Settings::GameSettings* VelmoraMono::GameSettings() { return Settings::GameSettings::Instance.Get(); }
PlayerDatabase* VelmoraMono::PlayerDatabase() { return Game::PlayerDatabase::Instance(); }

}  // namespace Velmora::Game
