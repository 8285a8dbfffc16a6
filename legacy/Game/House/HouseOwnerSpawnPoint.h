#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "legacy/Game/House/HouseInfo.h"

namespace Engine {
class SolidText;
class Template;
}  // namespace Engine

namespace Hollwick {

class HouseModel_Features;
class HouseSellerData;
class SaleSign;
enum class PeopleType;
enum class TenantType;

/// A house's place in the town: its number and signs, and where its owner or tenant stands.
class HouseOwnerSpawnPoint : public Engine::Component {
public:
    int houseNo = 0;
    DistrickType districtName = DistrickType::Mahalle1;
    HouseSchoolDistance distanceToSchool = HouseSchoolDistance::Orta;
    HouseCityDistance distanceToCity = HouseCityDistance::Orta;
    bool isFurnished = false;
    float comissionShare = 0.95f;  // how often the owner wants to let it rather than sell it
    Engine::Ref<HouseModel_Features> houseModelFeatures;
    Engine::Ref<Engine::SceneObject> houseOwnerExitPoint, houseOwnerSpawnPoint;
    Engine::Ref<Engine::SceneObject> doorway;                  // up the steps from the exit point
    std::vector<Engine::Ref<Engine::SceneObject>> stopPoints;  // where visitors wait
    Engine::Ref<SaleSign> saleSign;
    Engine::Ref<Engine::SolidText> signNumberText;
    Engine::Ref<Engine::SceneObject> people;  // the owner or tenant who stands here, if any

    /// The player has entered the house, or used its letterbox.
    Engine::Event<> OnUsed;

    /// One of the settings' house models.
    int HouseModel() const;
    /// Replaces the person who stood there with a new one.
    Engine::SceneObject& Setup(const Engine::Template& person, PeopleType type);
    /// Continues an earlier offer, if there was one.
    void GenerateHouseSeller(const HouseSellerData* earlier = nullptr);
    void GenerateTenant();

    /// The types among the flags. A random choice from none of them is None.
    static std::vector<TenantType> GetSelectedFlagsArray(int selectedFlags);
    static TenantType GetRandomSelectedFlags(int selectedFlags);

    void OnWake() override;
    void OnDestroy() override;
};

}  // namespace Hollwick
