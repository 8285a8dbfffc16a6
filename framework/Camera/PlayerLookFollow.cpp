/*
 * Measures against the parent once, then places the owner after each view update; without a parent
 * it does neither.
 */
#include "framework/Camera/PlayerLookFollow.h"

#include "engine/core/Log.h"
#include "framework/Camera/ILookHandler.h"

namespace Trekmont {

void PlayerLookFollow::OnInitialized() {
    if (!m_Parent) return Engine::Log::Error("No parent!", this);
    Measure(Owner());
    Module<ILookHandler>().onPostViewUpdate.Add(this, &PlayerLookFollow::UpdatePosition);
}

}  // namespace Trekmont
