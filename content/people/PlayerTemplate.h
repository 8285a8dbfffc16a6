#pragma once

namespace Engine {
class Template;
}

namespace Velmora {

/// The person that the player is, with everything he can do.
extern const Engine::Template PlayerTemplate;
/// What lies over his view.
extern const Engine::Template PlayerScreenTemplate;

}  // namespace Velmora
