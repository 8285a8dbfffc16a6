#pragma once

#include "framework/Interaction/Interactable.h"

namespace Engine {
class Label;
}

namespace Hollwick {

/// The sign before a car at the dealer's, and its facts above it. What it costs is known once the town's prices are
/// there. Whoever uses it sees that car in the showroom.
class CarStoreInfoSign : public Trekmont::Interactable {
public:
    std::size_t car = 0;                         // of the dealer's list
    Engine::Ref<Trekmont::Interactable> itself;  // the car, which is used as the sign is
    Engine::Ref<Engine::SceneObject> above;      // its facts, for who strolls past
    Engine::Vec3 toStreet;                       // away from the row of cars
    Engine::Ref<Engine::Label> carNameText, yearText, priceText, maxKmSpeedText, maximumMotorRpmText;

    int BuyPrice() const;

    void OnStart() override;
    void OnFrame() override;
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick
