#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/Car/Car.h"

namespace Hollwick {

/// The dealer's cars: what they cost, and which are the player's already.
class CarStore : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<CarStore> Instance;

    std::vector<Car> carList;
    std::vector<Engine::Ref<Engine::SceneObject>> saleSigns;  // before each; gone once it is bought

    /// Each model is dearer than the one before, by the town's base amount; trucks have a price of their own.
    int Price(const Car& car) const;
    bool IsPlayers(const Car& car) const;
    /// False when he can't pay, or has it.
    bool TryBuy(const Car& car);

    void OnWake() override { Instance = this; }
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void ShowSigns();

    std::vector<int> playersCars;  // by their ids
};

}  // namespace Hollwick
