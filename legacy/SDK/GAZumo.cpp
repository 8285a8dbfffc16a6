/*
 * The first one to wake becomes Instance, and without an Instance SendEvent drops the event.
 */
#include "legacy/SDK/GAZumo.h"

namespace Velmora {

void GAZumo::OnWake() {
    if (!Instance) Instance = this;
}

void GAZumo::SendEvent(std::string_view eventName, const Engine::Analytics::Fields& fields) {
    if (Instance) Engine::Analytics::Send(eventName, fields);
}

}  // namespace Velmora
