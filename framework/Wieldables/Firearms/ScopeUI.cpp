/*
 * Fades a scope's picture in and out. The static calls go to the attached instance and only set
 * the picture, the time, the speed and the target; OnInterfaceUpdate then moves the alpha frame by
 * frame, and hides what is covered by as much as the scope shows.
 */
#include "framework/Wieldables/Firearms/ScopeUI.h"

#include <algorithm>

#include "engine/core/Math.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

void ScopeUI::EnableScope(int scopeIndex, float enableDelay, float lerpSpeed) {
    if (Instance) Instance->EnableScopeUI(scopeIndex, enableDelay, lerpSpeed);
}

void ScopeUI::DisableScope(float lerpSpeed) {
    if (Instance) Instance->DisableScopeUI(lerpSpeed);
}

void ScopeUI::OnAttachment() {
    Instance = this;
    for (const auto& scope : m_Scopes) scope->SetActive(false);
}

void ScopeUI::OnDetachment() {
    ShowScope(-1);
    Instance = nullptr;
}

void ScopeUI::EnableScopeUI(int index, float enableDelay, float lerpSpeed) {
    m_EnableScope = true;
    m_EnableTime = Time::Now() + enableDelay;
    m_LerpSpeed = lerpSpeed;
    // Switched on before the delay is over; the alpha decides when it is seen.
    ShowScope(std::clamp(index, 0, static_cast<int>(m_Scopes.size()) - 1));
}

void ScopeUI::DisableScopeUI(float lerpSpeed) {
    // Also calls off an enable that still waits for its delay, or the scope would appear after the
    // aim had ended.
    m_EnableScope = false;
    m_TargetAlpha = 0;
    m_LerpSpeed = lerpSpeed;
}

void ScopeUI::ShowScope(int index) {
    if (index == m_CurrentScopeIndex) return;
    // -1 means no picture and must not be used as an index.
    if (m_CurrentScopeIndex >= 0) m_Scopes[static_cast<std::size_t>(m_CurrentScopeIndex)]->SetActive(false);
    if (index >= 0) m_Scopes[static_cast<std::size_t>(index)]->SetActive(true);
    m_CurrentScopeIndex = index;
}

void ScopeUI::OnInterfaceUpdate() {
    if (m_EnableScope && Time::Now() > m_EnableTime) {
        m_EnableScope = false;
        m_TargetAlpha = 1;
    }
    float& alpha = m_CanvasGroup->alpha;
    // At a speed of 10 the whole way from 0 to 1 takes 0.1 seconds, at 5 it takes 0.2.
    alpha = Engine::MoveTowards(alpha, m_TargetAlpha, m_LerpSpeed * Time::Delta());
    if (m_Covered) {
        m_Covered->alpha = 1 - alpha;
        m_Covered->blocksPointer = alpha < 1 || !Engine::Input::UsesTouch();  // hidden, it answers keys but no fingers
    }
    // The alpha may be 0 during the delay too; without the second check the picture would be
    // switched off before it could fade in.
    if (alpha == 0 && !m_EnableScope) ShowScope(-1);  // it has faded out
}

}  // namespace Trekmont::WieldableSystem
