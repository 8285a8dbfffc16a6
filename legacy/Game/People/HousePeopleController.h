#pragma once

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "legacy/Game/People/TenantType.h"
#include "store/ScriptableObjects/Picture.h"

namespace Hollwick {

class Customer;
class HouseSeller;
class Tenant;

/// What a person of the houses does there.
enum class PeopleType { HouseSeller, Tenant, Customer };
/// How he earns his money; the names begin those of their texts.
enum class JobType { Normal, Rascal, Reserved, Greedy };

/// Who a person of the houses is. One and the same can sell a house, live in one, or come to see it.
class HousePeopleController : public Engine::Component {
public:
    bool isMale = false;
    Engine::Ref<Customer> customer;
    Engine::Ref<Tenant> tenant;
    Engine::Ref<HouseSeller> houseSeller;
    TenantType tenantType = TenantType::None;
    JobType jobType = JobType::Normal;
    int characterIndex = 0;  // of the people whom one can talk to
    Velmora::Data::Picture avatar;
    Engine::Wording characterName;
    Engine::Ref<Engine::SceneObject> indicator;  // over a tenant who waits for the player

    /// What the settings say of somebody, also while he isn't in the town.
    static const HousePeopleController& Of(int characterIndex);
    /// Takes up one role, and gives up the others.
    void Setup(PeopleType peopleType);

private:
    void GetComponents();
};

}  // namespace Hollwick
