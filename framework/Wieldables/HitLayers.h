#pragma once

#include "engine/physics/Layers.h"

namespace Trekmont::WieldableSystem {

/// What blades, shots and thrown things can meet: all that is solid, apart from the player.
inline constexpr Engine::LayerMask HitLayers =
    Engine::MaskOf(Engine::Layers::Default, Engine::Layers::Interactable, Engine::Layers::Ground, Engine::Layers::Wall,
                   Engine::Layers::Product, Engine::Layers::People, Engine::Layers::Furniture, Engine::Layers::Display,
                   Engine::Layers::Building);

}  // namespace Trekmont::WieldableSystem
