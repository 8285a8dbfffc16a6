#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// The price of an advert on the billboard, and its number of days.
class BillboardScriptableObject : public Engine::Component {
public:
    int adsTime_Day = 0;
    int adsPrice = 0;
};

}  // namespace Velmora
