#pragma once

#include "engine/core/Ref.h"

namespace Engine {
class Label;
}

namespace Hollwick {

class HouseInfo;

/// Where a card tells what a house is like; for a pool it has a garage. What it doesn't tell stays none.
struct HouseInfoTexts {
    Engine::Ref<Engine::Label> distritText, grossText, roomNumberText, houseTypeText, furnishedText, havePoolText,
        distanceToSchoolText, distanceToCityText;

    void Show(const HouseInfo& house) const;
};

}  // namespace Hollwick
