#include "legacy/Game/House/PortableObject.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/Placeable.h"

namespace Hollwick {

Velmora::Game::Placeable& PortableObject::Mover() const { return *Owner().Get<Velmora::Game::Placeable>(); }

void PortableObject::OnStart() {
    Mover().OnPlaced.Add(this, [this] { onPlaced(); });
    Mover().OnPlaceMoveStart.Add(this, [this] { unPlaced(); });
}

}  // namespace Hollwick
