#pragma once

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "legacy/Game/People/TenantType.h"
#include "store/ScriptableObjects/Picture.h"

namespace Hollwick {

class Customer;
class HouseSeller;
class Tenant;

/// A person's role at a house.
enum class PeopleType { HouseSeller, Tenant, Customer };
/// How he earns his money. The names of his texts begin with these.
enum class JobType { Normal, Rascal, Reserved, Greedy };

/// Identifies a person who deals with houses. The same person can sell a house, live in one, or come to see it.
class HousePeopleController : public Engine::Component {
public:
    bool isMale = false;
    Engine::Ref<Customer> customer;
    Engine::Ref<Tenant> tenant;
    Engine::Ref<HouseSeller> houseSeller;
    TenantType tenantType = TenantType::None;
    JobType jobType = JobType::Normal;
    int characterIndex = 0;  // one of the people that can be talked to
    Velmora::Data::Picture avatar;
    Engine::Wording characterName;
    Engine::Ref<Engine::SceneObject> indicator;  // over a person who is waiting for the player; may be none

    /// The settings for a person, even if he isn't in the town now.
    static const HousePeopleController& Of(int characterIndex);
    /// Gives him one role, and takes away the others.
    void Setup(PeopleType peopleType);
    void ShowIndicator(bool value) const;

private:
    void GetComponents();
};

}  // namespace Hollwick
