#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick {

class HouseDirty;
class HouseOwnerSpawnPoint;

/// Fills a house. Screens that are about the house in which the player is ask here.
class HouseEnterExitOpenUI_Trigger : public Engine::Component, public Engine::IContactListener {
public:
    /// None while he is in no house.
    inline static Engine::Ref<HouseDirty> entered;

    void OnWake() override;
    void OnEnable() override;
    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;

private:
    /// Who buys a house while he is in it enters it anew.
    void ActiveDisableTrigger(int houseNo);
    Engine::Sequence SwitchOffAndOn();

    Engine::Ref<HouseOwnerSpawnPoint> ownerSpawnPoint;
};

}  // namespace Hollwick
