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

/// Lets a tree of that model be felled. The object has its model and a solid trunk already.
void MakeFellable(Engine::SceneObject& tree, std::string_view model);
/// For leaves that hang at eye level.
void MakeYoungCrownSolid(Engine::SceneObject& tree);
/// For leaves that hang down to the ground: a player among them would see nothing else, not even his hands.
void MakeLowLeavesSolid(Engine::SceneObject& tree, float radius);
/// Three strokes at its foot, and it gives a single log.
void MakeYoungFellable(Engine::SceneObject& tree, std::string_view model);
/// The ring around the place to hit, while an axe is held.
void AddTreeRing(Engine::SceneObject& page);

}  // namespace Velmora
