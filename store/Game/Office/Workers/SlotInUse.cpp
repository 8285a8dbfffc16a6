#include "store/Game/Office/Workers/SlotInUse.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/PlaceableController/PlaceableInteract.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"

namespace Velmora::Game {

SlotInUse::SlotInUse(const Engine::Ref<PlaceableInteractInfo>& slot) {
    if (slot) interact = slot->Owner().Get<PlaceableInteract>();
    if (interact) interact->SetInteractionEnabled(false);
}

SlotInUse::~SlotInUse() {
    if (interact) interact->SetInteractionEnabled(true);
}

}  // namespace Velmora::Game
