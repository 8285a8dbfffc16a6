#pragma once

#include <memory>

#include "engine/core/Colour.h"

namespace Engine {
class Texture;
}

namespace Hollwick {

/// Somebody whom the player can be, with what he is good at: 0..1 each.
struct CharacterUI {
    std::shared_ptr<const Engine::Texture> Sprite;
    Engine::Colour ground;  // behind his picture
    int look = -1;          // of those whom the town has
    float money = 0.5f;     // what he arrives with
    float speed = 0.5f;     // how fast he walks
    float trade = 0.5f;     // how far sellers come down for him
    float luck = 0.5f;      // what he finds in the street
};

}  // namespace Hollwick
