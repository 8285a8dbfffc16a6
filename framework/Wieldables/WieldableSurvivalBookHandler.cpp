/*
 * Opens and closes a book held in the hands. ToggleInspection() leads to Open() or PutAway(), and
 * the pause handler keeps a locker registered for as long as the book is open. The book also
 * closes when the controller reports that some other wieldable was equipped.
 */
#include "framework/Wieldables/WieldableSurvivalBookHandler.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont::WieldableSystem {

void WieldableSurvivalBookHandler::OnInitialized() {
    m_Controller = GetModule<IWieldablesController>();
    m_PauseHandler = GetModule<IPauseHandler>();
    m_Controller->onWieldableEquipped.Add(this, &WieldableSurvivalBookHandler::OnWieldableEquipped);
}

void WieldableSurvivalBookHandler::ToggleInspection() {
    if (!m_SurvivalBookTemplate || Engine::Time::Now() < m_NextTimeCanToggle) return;
    // The cooldown starts even if opening is then refused. After a toggle at 10.0, the next one
    // works from 10.75.
    m_NextTimeCanToggle = Engine::Time::Now() + m_ToggleCooldown;
    if (m_InspectionActive) PutAway();
    else if (!m_PauseHandler->PauseActive() && !m_PauseHandler->StopPauseHandler()) Open();
}

// Runs at the first opening; later ones use the same book and pages again.
void WieldableSurvivalBookHandler::TakeOut() {
    m_SurvivalBookWieldable = m_Controller->SpawnWieldable(*m_SurvivalBookTemplate);
    auto& book = m_SurvivalBookWieldable->Object();
    leftPages = book.FindDeep(m_LeftPagesObjectName);
    rightPages = book.FindDeep(m_RightPagesObjectName);
}

void WieldableSurvivalBookHandler::Open() {
    constexpr float Quickly = 1.6f;
    if (!m_SurvivalBookWieldable) TakeOut();
    // If the hands are busy, nothing has been announced or locked yet, so there is nothing to
    // undo.
    if (!m_Controller->TryEquipWieldable(m_SurvivalBookWieldable.Get(), Quickly)) return;
    m_InspectionActive = true;
    onInspectionStarted();
    m_PauseHandler->RegisterLocker(this, {.UnlockCursor = true, .BlurBackground = true});
}

void WieldableSurvivalBookHandler::PutAway() {
    if (auto* belt = GetModule<IWieldableSelectionHandler>()) belt->Refresh();
    else m_Controller->TryEquipWieldable(nullptr, 1);
    // Lowers the flag, so OnWieldableEquipped() won't close the book a second time when the next
    // wieldable arrives.
    Close();
}

void WieldableSurvivalBookHandler::Close() {
    m_InspectionActive = false;
    onInspectionEnded();
    m_PauseHandler->UnregisterLocker(this);
}

void WieldableSurvivalBookHandler::OnWieldableEquipped(IWieldable* wieldable) {
    if (m_InspectionActive && wieldable != m_SurvivalBookWieldable.Get()) Close();
}

}  // namespace Trekmont::WieldableSystem
