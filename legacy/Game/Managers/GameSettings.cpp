/*
 * Hands the colour of prices in dialogues to GameUtility on initialisation, and draws random
 * indices into the list of neighbours.
 */
#include "legacy/Game/Managers/GameSettings.h"

#include "engine/core/Random.h"
#include "legacy/Utility/GameUtility.h"

namespace Hollwick {

void GameSettings::Initialize() {
    SingletonScriptableObject::Initialize();
    Velmora::GameUtility::dialoguePriceColour = dialogueTextDollarColor;
}

int GameSettings::RandomPerson() const {
    return Engine::Random::Range(0, static_cast<int>(tabkablePeoplePrefabs.size()));
}

}  // namespace Hollwick
