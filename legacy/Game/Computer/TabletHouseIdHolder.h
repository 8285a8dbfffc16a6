#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Which house of the town a model on the tablet stands for.
class TabletHouseIdHolder : public Engine::Component {
public:
    int houseId = 0;
};

}  // namespace Hollwick
