#include "framework/Wieldables/CharacterReloadBlocker.h"

#include "engine/scene/SceneObject.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Wieldables/IReloadHandler.h"

namespace Trekmont::WieldableSystem {

void CharacterReloadBlocker::OnInitialized() {
    m_ReloadHandler = Owner().Get<IReloadHandler>();
    m_Motion = GetModule<IMotionController>();
}

bool CharacterReloadBlocker::IsActionValid() const {
    return m_ReloadWhileRunning || m_Motion->ActiveStateType() != MotionStateType::Run;
}

void CharacterReloadBlocker::BlockAction() { m_ReloadHandler->RegisterReloadBlocker(*this); }
void CharacterReloadBlocker::UnblockAction() { m_ReloadHandler->UnregisterReloadBlocker(*this); }

}  // namespace Trekmont::WieldableSystem
