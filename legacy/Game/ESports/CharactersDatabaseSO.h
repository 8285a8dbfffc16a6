/*
 * Keeps shared characters in a list and searches it from the front by ID, so the first of several
 * with the same ID is found.
 */
#pragma once

#include <vector>

#include "legacy/Game/ESports/CharacterSettings.h"

namespace Velmora::Game {

class CharactersDatabaseSO : public Engine::Object {
public:
    std::vector<std::shared_ptr<CharacterSettings>> characterSettings;

    /// None for an unknown id.
    CharacterSettings* GetCharacterSettingById(int ID) const {
        for (const auto& character : characterSettings) {
            // The list keeps its share; the caller gets a plain pointer.
            if (character->ID == ID) return character.get();
        }
        return nullptr;
    }
};

}  // namespace Velmora::Game
