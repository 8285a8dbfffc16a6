#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// A place that notices when the player enters it. Belongs on a trigger.
class GeneralTrigger : public Engine::Component, public Engine::IContactListener {
public:
    bool playerHomeEnterTrigger = false, playerOfficeEnterTrigger = false, furnitureStoreEnter = false;  // counted
    bool housesForSale = false;                // he hears how one lives by them, as at the office
    bool repairCityAI = false;                 // the streets fill anew, out of his sight
    bool closeHUD = false, activeHUD = false;  // with both, it is shown in the end

    void OnEnable() override;
    void OnTriggerEnter(Engine::Collider& other) override;

private:
    /// A saved game goes on with the view as he left it.
    void RestoreHud();
    void SayWhenOwnersCome();

    int toldOnDay = -1;
};

}  // namespace Hollwick
