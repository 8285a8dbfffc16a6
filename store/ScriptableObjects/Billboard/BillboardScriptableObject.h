#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// What an advert on the billboard costs, and for how many days it hangs.
class BillboardScriptableObject : public Engine::Component {
public:
    int adsTime_Day = 0;
    int adsPrice = 0;
};

}  // namespace Velmora
