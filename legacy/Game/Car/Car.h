#pragma once

#include <string>

#include "engine/core/Colour.h"
#include "engine/core/Ref.h"
#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class Template;
class Wording;
}  // namespace Engine

namespace Hollwick {

/// A model that the dealer sells.
struct Car {
    Velmora::Data::Picture sprite;
    std::string carName, year;
    std::string model;  // a piece of the model file "car"
    int carID = 0;
    // Special cars have a price of their own; the first of these that is set counts.
    bool isTruck = false, isFarmTruck = false, isRaptor = false, privatePrice = false;
    int sellPrice = 0;  // the special price
    // What can't be changed on this model.
    bool notCustomizeColor = false, notCustomizeWheels = false, notCustomizeSticker = false;
    bool notCustomizeSuspansion = false, notCustomizePlate = false;
    int topSpeed = 0;  // km/h
    int motorRpm = 0;
    Engine::Colour colour, roofColour;              // as it leaves the dealer
    Engine::Ref<const Engine::Template> carPrefab;  // with a PlayerCar

    /// Each ordinary model costs more than the one before, by the town's base amount.
    int Price() const;
    int CarRepairPrice() const { return Price() / 100; }
    /// "5,800 rpm".
    Engine::Wording EngineSpeed() const;
};

}  // namespace Hollwick
