#pragma once

#include "engine/scene/Component.h"
#include "legacy/Game/House/IPortableObject.h"

namespace Hollwick {

/// A scale model of a house: wherever it is put down, it stands upright.
class HouseBoxPortableObject : public Engine::Component, public IPortableObject {
public:
    HouseBoxPortableObject() { IsHouseBoxItem = true; }

    void ActiveDefaultHologram() override;

protected:
    Velmora::Game::Placeable& Mover() const override;
};

}  // namespace Hollwick
