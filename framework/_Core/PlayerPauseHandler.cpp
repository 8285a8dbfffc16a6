#include "framework/_Core/PlayerPauseHandler.h"

#include "framework/Input/IInputModes.h"

namespace Trekmont {

using Velmora::Inputs::IInputModes;

void PlayerPauseHandler::OnWake() { Instance = this; }

void PlayerPauseHandler::RegisterLocker(const Engine::Object* locker, const PlayerPauseParams& pauseParams) {
    if (stopPauseHandler) return;
    m_PauseLockers[locker->InstanceId()] = pauseParams;
    AnnounceParams();
    SetPauseActive(true);
    if (IInputModes::Current) IInputModes::Current->StopInputPauseMenu();
}

void PlayerPauseHandler::UnregisterLocker(const Engine::Object* locker) {
    if (stopPauseHandler) return;
    const bool held = m_PauseLockers.erase(locker->InstanceId()) > 0;
    AnnounceParams();
    if (held && m_PauseLockers.empty()) Unpause();
}

void PlayerPauseHandler::AnnounceParams() {
    PlayerPauseParams combined;
    for (const auto& [locker, params] : m_PauseLockers) combined = combined + params;
    m_PauseParamsChanged(combined);
}

void PlayerPauseHandler::Unpause() {
    // Without a pause there is no remembered input mode to go back to.
    if (!m_PauseActive) return;
    SetPauseActive(false);
    if (IInputModes::Current) IInputModes::Current->ResetInputPauseMenu();
}

void PlayerPauseHandler::SetPauseActive(bool value) {
    if (m_PauseActive == value) return;
    m_PauseActive = value;
    (value ? onPause : onUnpause)();
}

}  // namespace Trekmont
