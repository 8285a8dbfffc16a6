#pragma once

namespace Engine {
class Template;
}

namespace Velmora {

/// The page of the settings on which the player chooses the keys.
extern const Engine::Template KeybindsTemplate;

}  // namespace Velmora
