#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Scene;
}

namespace Velmora {

/// The first box lies here, beside the shop's door. The others are in a row along the kerb, out of everybody's way.
inline constexpr Engine::Vec3 DeliveryPlace{-6.85f, 0, 4.1f};

/// The trucks that bring what is ordered, and the places for their load.
void AddDeliveries(Engine::Scene& scene);

}  // namespace Velmora
