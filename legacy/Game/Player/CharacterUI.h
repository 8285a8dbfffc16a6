#pragma once

#include <memory>

#include "engine/core/Colour.h"

namespace Engine {
class Texture;
}

namespace Hollwick {

/// A character that the player can choose, with his abilities, each 0..1.
struct CharacterUI {
    std::shared_ptr<const Engine::Texture> Sprite;
    Engine::Colour ground;  // behind his picture
    int look = -1;          // one of the town's looks
    float money = 0.5f;     // how much he brings along
    float speed = 0.5f;     // how fast he walks
    float trade = 0.5f;     // how far sellers lower their prices for him
    float luck = 0.5f;      // how much he finds in the street
};

}  // namespace Hollwick
