#pragma once

#include "framework/Interaction/AimRedirect.h"

namespace Velmora::Game {

class PlaceableInteractInfo;

/// For a shelf's slots. With full hands, the player aims at an empty slot as a whole; otherwise he aims at what is
/// behind it.
class Compartment : public Trekmont::AimRedirect {
public:
    Engine::Collider& AimedCollider(Engine::Vec3 eye, Engine::Vec3 way) const override;

private:
    bool IsBeside(const PlaceableInteractInfo& other) const;
};

}  // namespace Velmora::Game
