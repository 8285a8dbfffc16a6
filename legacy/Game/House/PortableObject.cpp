#include "legacy/Game/House/PortableObject.h"

#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/Placeable.h"

namespace Hollwick {

Velmora::Game::Placeable& PortableObject::Mover() const { return *Owner().Get<Velmora::Game::Placeable>(); }

void PortableObject::OnStart() {
    Mover().OnPlaced.Add(this, [this] { onPlaced(); });
    Mover().OnPlaceMoveStart.Add(this, [this] {
        // It may have been dropped before a store. A house has no floor that would hold it while nobody is in.
        if (auto* body = Owner().Get<Engine::Rigidbody>()) body->SetConstraints(Engine::FreezeAll);
        unPlaced();
    });
}

}  // namespace Hollwick
