#include "store/Managers/PlayerDatabase.h"

#include "legacy/Game/ScriptableSaver.h"

namespace Velmora::Game {

PlayerDatabase* PlayerDatabase::Instance() {
    const auto* saver = ScriptableSaver::Instance.Get();
    return saver ? saver->playerDatabase.get() : nullptr;
}

void PlayerDatabase::Visit(Engine::Fields& fields) {
    fields("level", level)("gameOpenedFirstTime", gameOpenedFirstTime)("tutorialData", tutorialData);
}

}  // namespace Velmora::Game
