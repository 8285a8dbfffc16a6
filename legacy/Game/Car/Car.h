#pragma once

#include <string>

#include "store/ScriptableObjects/Picture.h"

namespace Hollwick {

/// A model that the dealer has.
struct Car {
    Velmora::Data::Picture sprite;
    std::string carName, year;
    int carID = 0;
    bool isTruck = false;
    int topSpeed = 0;  // km/h
    int motorRpm = 0;
};

}  // namespace Hollwick
