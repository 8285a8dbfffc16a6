#pragma once

namespace Engine {
class Template;
}

namespace Velmora {

/// What lies over the view in the town.
extern const Engine::Template TownScreenTemplate;

}  // namespace Velmora
