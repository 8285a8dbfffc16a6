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

/// A house's place in the town: its number and signs, and where whoever owns it or lives in it stands.
class HouseOwnerSpawnPoint : public Engine::Component {
public:
    int houseNo = 0;
    DistrickType districtName = DistrickType::Mahalle1;
    HouseSchoolDistance distanceToSchool = HouseSchoolDistance::Orta;
    HouseCityDistance distanceToCity = HouseCityDistance::Orta;
    bool isFurnished = false;
    float comissionShare = 0.95f;  // how often its owner wants to have it let, not to sell it
    Engine::Ref<HouseModel_Features> houseModelFeatures;
    Engine::Ref<Engine::SceneObject> houseOwnerExitPoint, houseOwnerSpawnPoint;
    Engine::Ref<Engine::SceneObject> doorway;                  // up the steps from the exit point
    std::vector<Engine::Ref<Engine::SceneObject>> stopPoints;  // where those wait who come to see it
    Engine::Ref<SaleSign> saleSign;
    Engine::Ref<Engine::SolidText> signNumberText;
    Engine::Ref<Engine::SceneObject> people;  // the house's own person, while there is one

    /// The player has gone in, or to its letterbox.
    Engine::Event<> OnUsed;

    /// Which of the settings' house models stands here.
    int HouseModel() const;
    /// Whoever stood there is gone, and somebody like that stands there instead.
    Engine::SceneObject& Setup(const Engine::Template& person, PeopleType type);
    /// Goes on with an earlier offer, if there was one.
    void GenerateHouseSeller(const HouseSellerData* earlier = nullptr);
    void GenerateTenant();

    /// Those that are among the flags; who asks for one of them gets None when there are none.
    static std::vector<TenantType> GetSelectedFlagsArray(int selectedFlags);
    static TenantType GetRandomSelectedFlags(int selectedFlags);

    void OnWake() override;
    void OnDestroy() override;
};

}  // namespace Hollwick
