#pragma once

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Marks a label that names a key while a screen is being laid out. The game's own keys say what they are, so the mark
/// takes itself away when the screen starts.
class ActionKeyboardUI : public Engine::Component {
public:
    void OnStart() override { Destroy(); }

    /// "#RRGGBB", for the key's letters within the text.
    static std::string ColorToHex(const Engine::Colour& colour) { return colour.ToHex().substr(0, 7); }
};

}  // namespace Trekmont::UISystem
