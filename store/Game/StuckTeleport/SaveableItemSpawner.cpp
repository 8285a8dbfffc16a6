/*
 * Makes the item at its own position when a new game starts or a saved one has loaded, unless its
 * saved flag is already set. LoadMembers has to come before onGameLoaded, or a loaded game would
 * get a second item.
 */
#include "store/Game/StuckTeleport/SaveableItemSpawner.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/SaveSystem/LevelEvents.h"

namespace Velmora::Game {

using Trekmont::LevelEvents;

void SaveableItemSpawner::OnEnable() {
    WhileEnabled(LevelEvents::newGameStarted, this, &SaveableItemSpawner::OnGameLoaded);
    WhileEnabled(LevelEvents::onGameLoaded, this, &SaveableItemSpawner::OnGameLoaded);
}

void SaveableItemSpawner::OnGameLoaded() {
    if (!std::exchange(instantiatedOneTime, true)) item->Make(Owner().Position(), Owner().Rotation());
}

void SaveableItemSpawner::LoadMembers(const Engine::ValueList& members) {
    if (!members.empty()) instantiatedOneTime = members[0].As<bool>();
}

}  // namespace Velmora::Game
