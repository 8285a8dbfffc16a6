#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// A room with calm tables for play money: roulette, blackjack, and slot machines.
void AddCasino(Engine::Scene& scene);

}  // namespace Velmora
