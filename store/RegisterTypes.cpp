#include "store/RegisterTypes.h"

#include "engine/scene/ComponentType.h"
#include "engine/storage/Record.h"
#include "legacy/Game/ScriptableSaver.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/StuckTeleport/SaveableItemSpawner.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {

using Engine::ComponentType;
using Engine::RecordType;

void RegisterTypes() {
    ComponentType::Register<Game::SaveableItemSpawner>("SaveableItemSpawner");
    ComponentType::Register<Game::OfficeUpgrade>("Velmora.Game.OfficeUpgrade");
    ComponentType::Register<Game::ScriptableSaver>("Velmora.Game.ScriptableSaver");
    RecordType::Register<Game::PlayerDatabase>("Velmora.Game.PlayerDatabase");
}

}  // namespace Velmora
