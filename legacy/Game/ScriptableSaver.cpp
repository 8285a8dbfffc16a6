#include "legacy/Game/ScriptableSaver.h"

#include "engine/core/Log.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora::Game {

ScriptableSaver::ScriptableSaver() : playerDatabase(std::make_shared<PlayerDatabase>()) {}

Engine::ValueList ScriptableSaver::SaveMembers() { return {std::static_pointer_cast<Engine::Record>(playerDatabase)}; }

void ScriptableSaver::LoadMembers(const Engine::ValueList& members) {
    auto loaded = members.empty() ? nullptr : members[0].AsRecord<PlayerDatabase>();
    if (!loaded) return Engine::Log::Error("The saved game holds no profile; the new one stays.", this);
    playerDatabase = std::move(loaded);
}

}  // namespace Velmora::Game
