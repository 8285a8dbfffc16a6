/*
 * Collects pause locks by the instance id of their holder, merges their display wishes and raises
 * an event when the pause begins or ends. Registering and unregistering both announce the merged
 * wishes first and then switch the pause, so pause listeners find them up to date. Listeners may
 * add or remove locks while they are being called, so the methods look at the map again after such
 * calls.
 */
#include "framework/_Core/PlayerPauseHandler.h"

#include <utility>
#include <vector>

namespace Trekmont {

void PlayerPauseHandler::OnWake() { Instance = this; }

bool PlayerPauseHandler::StopPauseHandler() const {
    const auto* focus = Focus::Current.Get();
    return stopPauseHandler || (focus && focus->CurrentPlayerActionType() == Focus::Mode::Pause);
}

void PlayerPauseHandler::RegisterLocker(const Engine::Object* locker, const PlayerPauseParams& pauseParams,
                                        std::function<void()> onEscape) {
    // Only the field counts here, not the focus mode that StopPauseHandler also considers.
    if (stopPauseHandler) return;
    const int id = locker->InstanceId();
    m_PauseLockers[id].params = pauseParams;
    m_PauseLockers[id].onEscape = onEscape;
    AnnounceParams();
    SetPauseActive(true);
    // A listener may have ended it already, or end it now.
    if (!m_PauseLockers.contains(id)) return;
    auto focus = Focus::Pause(std::move(onEscape));
    // If the lock ended in the meantime, the new hold isn't stored and goes when this method
    // returns.
    if (m_PauseLockers.contains(id)) m_PauseLockers[id].focus = std::move(focus);
}

void PlayerPauseHandler::UnregisterLocker(const Engine::Object* locker) {
    if (stopPauseHandler) return;
    const auto lock = m_PauseLockers.extract(locker->InstanceId());  // kept until all listeners have heard
    AnnounceParams();
    // Checked after the announcement, because a listener may have registered a new lock there.
    if (m_PauseLockers.empty()) SetPauseActive(false);
}

void PlayerPauseHandler::RemoveAllLockers() {
    const auto locks = std::exchange(m_PauseLockers, {});
    AnnounceParams();
    SetPauseActive(false);
}

void PlayerPauseHandler::LeaveAll() {
    // Copied out first, because a callback may erase entries and so upset a loop over the map.
    std::vector<std::function<void()>> ways;  // each may end others as well
    for (const auto& [locker, lock] : m_PauseLockers) {
        if (lock.onEscape) ways.push_back(lock.onEscape);
    }
    for (const auto& leave : ways) leave();
}

void PlayerPauseHandler::AnnounceParams() {
    // Summed up afresh, since a flag can't be subtracted: if one of two lockers that want blur
    // leaves, blur has to stay.
    m_PauseParams = {};
    for (const auto& [locker, lock] : m_PauseLockers) m_PauseParams = m_PauseParams + lock.params;
    m_PauseParamsChanged(m_PauseParams);
}

void PlayerPauseHandler::SetPauseActive(bool value) {
    if (m_PauseActive == value) return;
    // Set before the event, so that a listener that asks PauseActive gets the new answer.
    m_PauseActive = value;
    (value ? onPause : onUnpause)();
}

}  // namespace Trekmont
