/*
 * Shared settings object with the dollar colour for dialogue text; the constant keeps the default,
 * while the field can be changed.
 */
#pragma once

#include "engine/core/Colour.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableObject.h"

namespace Hollwick {

/// What conversations look like.
class GameSettings : public Velmora::SingletonScriptableObject<GameSettings> {
public:
    static constexpr Engine::Colour UsualDollarColour{0.36f, 0.66f, 0.38f};

    Engine::Colour dialogueTextDollarColor = UsualDollarColour;
};

}  // namespace Hollwick
