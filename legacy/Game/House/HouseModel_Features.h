#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// The house models of the town, in the settings' order.
enum class HouseModelType : int {
    SM_House_01,
    SM_House_02,
    SM_House_03,
    SM_House_04,
    SM_House_05,
    SM_House_06,
    SM_House_07,
    SM_House_08,
    SM_House_09,
    SM_House_10,
    SM_House_11,
    SM_House_12,
    SM_House_13,
    SM_House_14,
    SM_House_15,
    SM_House_16,
    SM_House_17,
    SM_House_18,
    SM_House_19
};

/// Says which model a house is. Belongs on the house itself.
class HouseModel_Features : public Engine::Component {
public:
    HouseModelType houseModelType{};
};

}  // namespace Hollwick
