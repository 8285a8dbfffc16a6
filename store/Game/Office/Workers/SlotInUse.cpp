/*
 * Keeps a slot reserved for one worker for the object's lifetime: the constructor sets the flag
 * and switches off the player's interaction, the destructor reverses both, and an empty slot is
 * ignored.
 */
#include "store/Game/Office/Workers/SlotInUse.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/PlaceableController/PlaceableInteract.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"

namespace Velmora::Game {

SlotInUse::SlotInUse(const Engine::Ref<PlaceableInteractInfo>& slot) : slot(slot) { Use(true); }

SlotInUse::~SlotInUse() { Use(false); }

void SlotInUse::Use(bool value) const {
    if (!slot) return;
    slot->HasAisleWorkerTarget = value;
    if (auto* interact = slot->Owner().Get<PlaceableInteract>()) interact->SetInteractionEnabled(!value);
}

}  // namespace Velmora::Game
