/*
 * Reports that the stop was used, then has its line show itself for this stop.
 */
#include "legacy/Game/City/BusStop.h"

#include "legacy/Game/City/TeleportHolder.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

void BusStop::OnOpened() {
    Velmora::GAZumo::SendEvent("BusStopInteract");
    line->ShowFor(*this);
}

}  // namespace Hollwick
