#pragma once

#include <string_view>

namespace Engine {
class SceneObject;
}

namespace Trekmont::ResourceGathering {
struct GatherableDefinition;
}

namespace Velmora {

extern const Trekmont::ResourceGathering::GatherableDefinition TreeKind;

/// Lets a tree of that model be felled. The object has its model and a solid trunk already; `number` is its own for
/// ever, and saved games know it by that.
void MakeFellable(Engine::SceneObject& tree, std::string_view model, int number);
/// The ring around the place to hit, while an axe is held.
void AddTreeRing(Engine::SceneObject& page);

}  // namespace Velmora
