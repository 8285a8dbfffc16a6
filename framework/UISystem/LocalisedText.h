#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Keeps the label on its object in the player's language.
class LocalisedText : public Engine::Component {
public:
    std::string table;
    std::string entry;

    void OnEnable() override;

private:
    void Write();
};

}  // namespace Trekmont::UISystem
