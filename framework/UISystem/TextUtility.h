#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Puts a few letters before the label on its object.
class TextUtility : public Engine::Component {
public:
    std::string beginningText = "-";

    void AddTextAtTheBeginning();
};

}  // namespace Trekmont::UISystem
