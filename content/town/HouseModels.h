#pragma once

#include <vector>

#include "content/town/Houses.h"
#include "legacy/Game/House/HouseInfo.h"

namespace Velmora {

/// One of the houses that can be bought in the town: what its advert says, and what it is built of.
struct HouseModel {
    Hollwick::HouseInfo info;
    HousePlan plan;
};

/// By the number that a plot names.
const std::vector<HouseModel>& HouseModels();

}  // namespace Velmora
