#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"
#include "legacy/Game/House/IPortableObject.h"

namespace Hollwick {

/// Tells when it is taken up and put down, by whomever.
class PortableObject : public Engine::Component, public IPortableObject, public Engine::IContactListener {
public:
    Engine::Event<> onPlaced, unPlaced;

    void OnStart() override;
    void OnCollisionStay(const Engine::Contact& contact) override;

protected:
    Velmora::Game::Placeable& Mover() const override;

private:
    bool StandsFirm() const;
    /// In the air or on other furniture it isn't held: it falls when that goes, and stands where it lands.
    void Settle();
    void Hold(int constraints);

    bool isLoose = false;
};

}  // namespace Hollwick
