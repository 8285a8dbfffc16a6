/*
 * Holds the open state with its sounds and events, and restores it from a saved game.
 */
#include "store/Game/Opener/Openable.h"

namespace Velmora::Game {

void Openable::Open() {
    isOpened = true;
    // Listeners already see the new state.
    OnOpen();
    openSound.Play2D();
}

void Openable::Close() {
    isOpened = false;
    OnClose();
    closeSound.Play2D();
}

void Openable::LoadMembers(const Engine::ValueList& members) {
    if (members.size() < 2) return;
    isOpened = members[0].As<bool>();
    furnitureSpecialId = members[1].IsNone() ? "" : members[1].As<std::string>();
    // Old saves have no decoration, so the scene's own stays.
    if (members.size() > 2 && !members[2].As<std::string>().empty()) dressing = members[2].As<std::string>();
    if (members.size() > 3) paint = members[3].As<std::string>();
    // Last, because derived classes show the state and contents just loaded.
    OnGameLoad();
}

}  // namespace Velmora::Game
