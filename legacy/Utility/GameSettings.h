#pragma once

#include <vector>

#include "engine/core/Colour.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableObject.h"

namespace Velmora::Data {
struct Picture;
}

namespace Hollwick {

/// What conversations look like, and the pictures behind the computer's windows.
class GameSettings : public Velmora::SingletonScriptableObject<GameSettings> {
public:
    static constexpr Engine::Colour UsualDollarColour{0.36f, 0.66f, 0.38f};

    Engine::Colour dialogueTextDollarColor = UsualDollarColour;
    std::vector<Velmora::Data::Picture> wallPapers;
    int maleCharacterNameCount = 8, femaleCharacterNameCount = 8;
};

}  // namespace Hollwick
