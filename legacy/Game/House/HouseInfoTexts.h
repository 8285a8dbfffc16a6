#pragma once

#include "engine/core/Ref.h"

namespace Engine {
class Label;
}

namespace Hollwick {

class HouseInfo;

/// The labels of a card about a house; `havePoolText` is for the garage. Labels that a card doesn't have stay empty.
struct HouseInfoTexts {
    Engine::Ref<Engine::Label> distritText, grossText, roomNumberText, houseTypeText, furnishedText, havePoolText,
        distanceToSchoolText, distanceToCityText;

    void Show(const HouseInfo& house) const;
};

}  // namespace Hollwick
