#pragma once

namespace Engine {
class Template;
}

namespace Velmora {

/// The person that the player is, with everything he can do.
extern const Engine::Template PlayerTemplate;
/// In the town, where he talks to people.
extern const Engine::Template TownPlayerTemplate;
/// What lies over his view in the shop.
extern const Engine::Template PlayerScreenTemplate;

}  // namespace Velmora
