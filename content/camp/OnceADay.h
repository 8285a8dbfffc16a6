#pragma once

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Velmora {

/// Beside an Interactable: after each use, the player has to wait for the next dawn, even if he loads his game.
class OnceADay : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    void OnWake() override;
    void OnEnable() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
};

}  // namespace Velmora
