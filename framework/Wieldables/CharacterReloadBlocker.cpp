/*
 * Registers itself with the owner's reload handler while its character runs, unless reloading on
 * the run is allowed; the base class decides when to check.
 */
#include "framework/Wieldables/CharacterReloadBlocker.h"

#include "engine/scene/SceneObject.h"
#include "framework/Wieldables/IReloadHandler.h"

namespace Trekmont::WieldableSystem {

void CharacterReloadBlocker::OnInitialized() { m_ReloadHandler = Owner().Get<IReloadHandler>(); }

bool CharacterReloadBlocker::IsActionValid() const {
    // Footing isn't asked, so being airborne doesn't stop a reload by itself.
    return m_ReloadWhileRunning || WayOfMoving() != MotionStateType::Run;
}

void CharacterReloadBlocker::BlockAction() { m_ReloadHandler->RegisterReloadBlocker(*this); }
void CharacterReloadBlocker::UnblockAction() { m_ReloadHandler->UnregisterReloadBlocker(*this); }

}  // namespace Trekmont::WieldableSystem
