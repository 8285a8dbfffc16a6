/*
 * A press has to pass the wait time and the press limit before it is counted and handed to Device.
 * Once the device opens, OnOpened has the line's menu drawn for this stop.
 */
#include "legacy/Game/City/InteractiveButton.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/City/TeleportHolder.h"
#include "legacy/Game/City/TeleportPlayerBehaviour.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

void InteractiveButton::OnInteract(Trekmont::ICharacter& character) {
    const float now = Engine::Time::Now();
    if (now < m_NextTimeCanPress || (m_HasPressLimit && m_PressedTimes >= m_MaxPressTimes)) return;
    m_NextTimeCanPress = now + m_PressThreshold;
    ++m_PressedTimes;
    m_PressAudio.PlayAtPosition(Owner().Position());
    // Judged after the count went up, so the press that uses up the limit already sets the hide
    // trigger: with a limit of 1 the first press does, and a second returns at the top.
    const bool isWornOut = m_HasPressLimit && m_PressedTimes >= m_MaxPressTimes;
    if (m_Animator) m_Animator->SetTrigger(isWornOut ? m_HideButtonTrigger : m_PressButtonTrigger);
    Device::OnInteract(character);
}

void InteractiveButton::GoBack() {
    if (teleportPlayer->teleportHolder->IsOpen()) Close();
}

void InteractiveButton::OnOpened() {
    Velmora::GAZumo::SendEvent("BusStopInteract");
    teleportPlayer->teleportHolder->ShowFor(*teleportPlayer);
}

}  // namespace Hollwick
