#pragma once

#include "framework/Interaction/OpenPlace.h"

namespace Velmora::Game {

class PlaceableInteractInfo;

/// For the slots of a shelf. An empty one is meant as a whole by who has his hands full; all others see past it.
class Compartment : public Trekmont::OpenPlace {
public:
    Engine::Collider& MeantBy(Engine::Vec3 eye, Engine::Vec3 way) const override;

private:
    bool IsBeside(const PlaceableInteractInfo& other) const;
};

}  // namespace Velmora::Game
