#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "legacy/Game/People/TenantType.h"

namespace Engine {
class SolidText;
}

namespace Hollwick {

class HouseDoorHelper;
class HouseEnterExitOpenUI_Trigger;
class HouseEnterExitTrigger;
class HouseModel_Features;
enum class DistrickType;
enum class HouseCityDistance;
enum class HouseSchoolDistance;

/// A house's place in the town: its number and signs, and where whoever owns it or lives in it stands.
class HouseOwnerSpawnPoint : public Engine::Component {
public:
    int houseNo = 0;
    DistrickType districtName{};
    HouseSchoolDistance distanceToSchool{};
    HouseCityDistance distanceToCity{};
    Engine::Ref<Engine::SceneObject> houseOwnerExitPoint;
    Engine::Ref<Engine::SceneObject> houseOwnerSpawnPoint;
    Engine::Ref<Engine::SceneObject> saleSign;
    Engine::Ref<Engine::SolidText> signNumberText;
    Engine::Ref<Engine::SceneObject> people;  // the house's own person
    Engine::Ref<HouseModel_Features> houseModelFeatures;
    Engine::Ref<HouseEnterExitOpenUI_Trigger> houseEnterExitOpenUI;
    std::vector<Engine::Ref<HouseEnterExitTrigger>> houseEnterExitTriggers;
    std::vector<Engine::Ref<HouseDoorHelper>> houseDoorHelper;

    void RegisterHouseSeller();
    void RemoveRegisteredHouseSeller();
    /// Finds what is missing among its children, and tells them all the number of the house.
    void Setup();
    void GenerateHouseSeller();
    void GenerateTenant();

    /// One of the kinds in a set of them.
    static TenantType GetRandomSelectedFlags(int selectedFlags);
    static std::vector<TenantType> GetSelectedFlagsArray(int selectedFlags);

    void OnWake() override;
};

}  // namespace Hollwick
