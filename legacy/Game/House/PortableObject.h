#pragma once

#include "engine/scene/Component.h"
#include "legacy/Game/House/IPortableObject.h"

namespace Hollwick {

/// Tells when it is taken up and put down, by whomever.
class PortableObject : public Engine::Component, public IPortableObject {
public:
    Engine::Event<> onPlaced, unPlaced;

    void OnStart() override;

protected:
    Velmora::Game::Placeable& Mover() const override;

private:
    void Hold(int constraints);
};

}  // namespace Hollwick
