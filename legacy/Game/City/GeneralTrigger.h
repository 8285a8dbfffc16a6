#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// A place that notices when the player enters it. Belongs on a trigger.
class GeneralTrigger : public Engine::Component, public Engine::IContactListener {
public:
    bool playerHomeEnterTrigger = false, playerOfficeEnterTrigger = false, furnitureStoreEnter = false;  // counted
    bool housesForSale = false;                // explains how to earn money with houses, as at the office
    bool repairCityAI = false;                 // refills the streets while he can't see them
    bool closeHUD = false, activeHUD = false;  // with both, it ends up shown

    void OnEnable() override;
    void OnTriggerEnter(Engine::Collider& other) override;

private:
    /// After a load: the screen's information is as he left it.
    void RestoreHud();
    void SayWhenOwnersCome();

    int toldOnDay = -1;
};

}  // namespace Hollwick
