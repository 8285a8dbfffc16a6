#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"
#include "legacy/Game/House/IPortableObject.h"

namespace Hollwick {

/// Something movable that reports when it is taken up and put down, by anybody.
class PortableObject : public Engine::Component, public IPortableObject, public Engine::IContactListener {
public:
    Engine::Event<> onPlaced, unPlaced;

    void OnWake() override;
    void OnStart() override;
    void OnCollisionStay(const Engine::Contact& contact) override;

protected:
    Velmora::Game::Placeable& Mover() const override;

private:
    bool StandsFirm() const;
    /// Fixes it if it stands firmly. Otherwise it can fall when the furniture below it is taken away, and stays where
    /// it lands.
    void Settle();
    void Hold(int constraints);

    bool isLoose = false;
};

}  // namespace Hollwick
