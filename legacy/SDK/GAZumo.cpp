#include "legacy/SDK/GAZumo.h"

#include "engine/services/Analytics.h"

namespace Velmora {

void GAZumo::OnWake() {
    if (!Instance) Instance = this;
}

void GAZumo::SendEvent(std::string_view eventName) {
    if (Instance) Engine::Analytics::Send(eventName);
}

}  // namespace Velmora
