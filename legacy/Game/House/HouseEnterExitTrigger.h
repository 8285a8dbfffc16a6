#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// Reports when the player comes to a house, and when he leaves it.
class HouseEnterExitTrigger : public Engine::Component, public Engine::IContactListener {
public:
    int houseNo = 0;             // of the plot that it belongs to
    bool isPlayerHouse = false;  // then the number is authored

    void OnWake() override;
    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;
};

}  // namespace Hollwick
