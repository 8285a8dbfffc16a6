#pragma once

#include <string>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "engine/storage/Record.h"
#include "legacy/Game/Car/AnimalData.h"

namespace Hollwick {

class PlayerCar;
struct Car;

/// A car that the player owns: how it looks, and where he left it.
class PlayerCarData : public Engine::Record {
public:
    static constexpr int NoPart = -1;                            // as the car was built
    static constexpr float Metallic = 0.5f, Smoothness = 0.75f;  // the initial paint of every car

    int carID = 0;
    std::string plakaName;
    int currentWheelID = NoPart;
    Engine::Colour currentColor, currentColor2;  // body and roof
    float colorBlendValue = 0;                   // 1: the roof is painted like the body
    float currentColorMetallic = Metallic, currentColorSmoothness = Smoothness;
    float currentFrontSuspansionValue = 0, currentBackSuspansionValue = 0;  // metres higher than it was built
    int currentStickersID = NoPart;
    std::vector<bool> wheelIsUnlockedByIndexs, stickerIsUnlockedByIndex;  // by their place in CarSettings
    float fuel = 1;                                                       // of a full tank
    /// The vertices of the body after bumps; empty while it is undamaged.
    std::vector<Engine::Vec3> savedMeshData;
    bool lostFrontPlate = false;
    std::vector<int> carStoragePrefabIndexList;  // furniture in its boot
    std::vector<AnimalData> storageChickenIdList, storageBigAnimalIdList;
    Engine::Vec3 place{0};
    float heading = 0;

    Engine::Ref<PlayerCar> spawnedCarObject;

    /// Nothing is unlocked yet.
    PlayerCarData();
    const Car& Model() const;
    bool IsDamaged() const { return lostFrontPlate || !savedMeshData.empty(); }
    void Repair();
    void Visit(Engine::Fields& fields) override;
};

}  // namespace Hollwick
