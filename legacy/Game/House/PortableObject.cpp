#include "legacy/Game/House/PortableObject.h"

#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/Placeable.h"

namespace Hollwick {

Velmora::Game::Placeable& PortableObject::Mover() const { return *Owner().Get<Velmora::Game::Placeable>(); }

void PortableObject::OnStart() {
    Mover().OnPlaced.Add(this, [this] { onPlaced(); });
    Mover().OnPlaceMoveStart.Add(this, [this] {
        // A house has no floor that would hold it while nobody is in.
        Hold(Engine::FreezeAll);
        unPlaced();
    });
    // Nobody has put it anywhere yet: it was dropped before a store, and maybe a saved game caught it in the air.
    if (!Mover().IsPlaced() && !Mover().BuildingMoveActive()) Hold(Engine::FreezeRotation);
}

void PortableObject::Hold(int constraints) {
    if (auto* body = Owner().Get<Engine::Rigidbody>()) body->SetConstraints(constraints);
}

}  // namespace Hollwick
