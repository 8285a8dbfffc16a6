#pragma once

#include <vector>

#include "engine/text/Wording.h"
#include "store/ScriptableObjects/Picture.h"

namespace Hollwick {

/// What an entry of a ScrollViewContent shows.
struct ScrollViewContentSetting {
    Engine::Wording PriceText;
    Velmora::Data::Picture IconSprite;
    Engine::Wording ItemNameText;
    std::vector<Engine::Wording> DecriptionsText;
};

}  // namespace Hollwick
