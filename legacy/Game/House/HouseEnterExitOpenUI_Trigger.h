#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick {

class HouseDirty;
class HouseOwnerSpawnPoint;

/// Fills a house, and lets screens ask which house the player is in.
class HouseEnterExitOpenUI_Trigger : public Engine::Component, public Engine::IContactListener {
public:
    /// The house that the player is in, if any.
    inline static Engine::Ref<HouseDirty> entered;

    void OnWake() override;
    void OnEnable() override;
    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;

private:
    /// A player who buys the house that he is in counts as entering it again.
    void ActiveDisableTrigger(int houseNo);
    Engine::Sequence SwitchOffAndOn();

    Engine::Ref<HouseOwnerSpawnPoint> ownerSpawnPoint;
};

}  // namespace Hollwick
