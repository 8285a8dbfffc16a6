/*
 * Picking up a piece of rubbish turns its interaction off, has the room forget it and lower its
 * dirt, and starts the WaitAndPrint sequence.
 */
#include "legacy/Game/Hotel/MotelTrash.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Hotel/MotelTrashSpawnPoint.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/Game/Rycle/WaitAndPrint.h"

namespace Hollwick::Motel {

void MotelTrash::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    SetInteractionEnabled(false);
    if (room) room->RemoveTrash(*this, *point);
    StartSequence(WaitAndPrint(Owner(), smokePrefab));
}

}  // namespace Hollwick::Motel
