#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Hollwick {

struct Car;
class PlayerCarData;

/// The dealer's yard: the cars for sale, and those that the player has bought, waiting for him.
class CarStore : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<CarStore> Instance;
    inline static Engine::StaticEvent<> OnBought;

    /// One for each car of CarSettings, in that order.
    struct Bay {
        Engine::Ref<Engine::SceneObject> forSale;  // the car and its sign; gone once it is bought
        Engine::Vec3 place{0};
        float heading = 0;
    };
    std::vector<Bay> bays;

    /// In the order in which the player bought them.
    const std::vector<std::shared_ptr<PlayerCarData>>& PlayersCars() const { return playersCars; }
    /// None if the player doesn't own that car.
    std::shared_ptr<PlayerCarData> Find(const Car& car) const;
    bool IsPlayers(const Car& car) const { return Find(car) != nullptr; }
    /// False if the player can't pay, or already has it.
    bool TryBuy(const Car& car);
    /// Adds the car without payment.
    void Give(const Car& car);
    const Bay& BayOf(const PlayerCarData& car) const;
    /// Tows the player's cars off a building site before walls enclose them. Its front is at the object's origin.
    void ClearSite(const Engine::SceneObject& site, float wide, float deep) const;

    void OnWake() override { Instance = this; }
    void OnEnable() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void Own(const std::shared_ptr<PlayerCarData>& car);
    std::shared_ptr<PlayerCarData> FromBay(const Car& car) const;
    void ShowBays() const;
    void GoOnDriving();

    std::vector<std::shared_ptr<PlayerCarData>> playersCars;
    int drivenCar = -1;  // by its id, from a saved game
};

}  // namespace Hollwick
