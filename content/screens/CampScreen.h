#pragma once

namespace Engine {
class Template;
}

namespace Velmora {

/// What lies over the view in the camp.
extern const Engine::Template CampScreenTemplate;

}  // namespace Velmora
