#pragma once

#include <vector>

#include "legacy/Game/Car/Car.h"
#include "legacy/Game/Car/CarPart.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableObject.h"

namespace Hollwick {

/// All cars of the town, and what can be done to them.
class CarSettings : public Velmora::SingletonScriptableObject<CarSettings> {
public:
    int carColorBuyPrice = 0, suspansionBuyPrice = 0;
    std::vector<Car> carList;
    std::vector<CarPartWheel> wheels;
    std::vector<CarPartStickers> stickers;

    /// The first car if no car has this id.
    const Car& GetCar(int ID) const;
};

}  // namespace Hollwick
