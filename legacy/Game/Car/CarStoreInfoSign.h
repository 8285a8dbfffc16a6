#pragma once

#include "framework/Interaction/Interactable.h"

namespace Engine {
class Label;
}

namespace Hollwick {

/// The sign in front of a car at the dealer's, with the car's facts above it. It shows the price once the town's prices
/// are known. Using it opens that car in the showroom.
class CarStoreInfoSign : public Trekmont::Interactable {
public:
    std::size_t car = 0;                         // of the dealer's list
    Engine::Ref<Trekmont::Interactable> itself;  // the car, which can be used just like the sign; may be none
    Engine::Ref<Engine::SceneObject> above;      // the facts, for passers-by
    Engine::Vec3 toStreet;                       // away from the row of cars
    Engine::Ref<Engine::Label> carNameText, yearText, priceText, maxKmSpeedText, maximumMotorRpmText;

    int BuyPrice() const;

    void OnStart() override;
    void OnFrame() override;
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick
