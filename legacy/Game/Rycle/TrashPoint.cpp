/*
 * Creates a piece of rubbish at the point and remembers it until the piece reports that it was
 * taken.
 */
#include "legacy/Game/Rycle/TrashPoint.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Rycle/Trash.h"

namespace Hollwick {

void TrashPoint::Fill(const Engine::Template& kind) {
    trash = kind.Make(Owner().Position(), Owner().Rotation()).Get<Trash>();
    trash->OnTaken.Add(this, [this] { trash = nullptr; });
}

}  // namespace Hollwick
