/*
 * Gives a person his role at a house by adding, enabling or destroying components on his scene
 * object. Setup first looks up the roles he already has, so it can run again on the same person.
 * Of reads the settings from a prefab and needs nobody in the scene.
 */
#include "legacy/Game/People/HousePeopleController.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/Customer.h"
#include "legacy/Game/People/HouseSeller.h"
#include "legacy/Game/People/Tenant.h"

namespace Hollwick {
namespace {

template <class Role>
void GiveUp(Engine::Ref<Role>& role) {
    if (role) role->Destroy();
    role = nullptr;
}

template <class Role>
void TakeUp(Engine::Ref<Role>& role, Engine::SceneObject& person) {
    // A role that he already has keeps its fields and is only switched on again.
    if (!role) role = person.Add<Role>();
    role->SetEnabled(true);
}

}  // namespace

const HousePeopleController& HousePeopleController::Of(int characterIndex) {
    const auto& people = GameSettings::Instance->tabkablePeoplePrefabs;
    // The index wraps round: with 10 prefabs, 12 gives the one at 2. The list must not be empty,
    // or the remainder is undefined.
    return *people.at(static_cast<std::size_t>(characterIndex) % people.size())
                ->Prototype()
                .Get<HousePeopleController>();
}

void HousePeopleController::GetComponents() {
    customer = Owner().Get<Customer>();
    houseSeller = Owner().Get<HouseSeller>();
    tenant = Owner().Get<Tenant>();
}

void HousePeopleController::Setup(PeopleType peopleType) {
    GetComponents();
    if (peopleType != PeopleType::Customer) GiveUp(customer);
    if (peopleType != PeopleType::HouseSeller) GiveUp(houseSeller);
    switch (peopleType) {
        case PeopleType::HouseSeller: TakeUp(houseSeller, Owner()); break;
        case PeopleType::Tenant: TakeUp(tenant, Owner()); break;
        case PeopleType::Customer:
            TakeUp(customer, Owner());
            customer->SetInteractionEnabled(false);
            break;
    }
    ShowIndicator(peopleType == PeopleType::Tenant);
}

void HousePeopleController::ShowIndicator(bool value) const {
    if (indicator) indicator->SetActive(value);
}

}  // namespace Hollwick
