/*
 * Shows one crosshair at a time, chosen from a list by the index that the held item reports. Two
 * independent things hide it: screen events set isCovered and hide or show it at once, while a
 * pause or a free mouse at the register only fades the shared canvas group and sends the size
 * towards 0. The interface update does that fading and sizing from the item's current accuracy.
 * Changing items moves the event subscriptions from the old one to the new one and then selects
 * the crosshair again.
 */
#include "store/UI/Crosshair/CrosshairManagerUI.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/Input/Focus.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/UISystem/CrosshairUI.h"
#include "framework/Wieldables/ICrosshairHandler.h"
#include "framework/Wieldables/IUseHandler.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/_Core/IPauseHandler.h"
#include "store/Utility/EventManager.h"

namespace Trekmont::UISystem {

using Velmora::EventManager;

void CrosshairManagerUI::OnEnable() {
    for (auto* event :
         {&EventManager::computerScreenEnter, &EventManager::tvScreenEnter, &EventManager::CloseCrosshairUIEvent}) {
        WhileEnabled(*event, this, &CrosshairManagerUI::HideCrosshair);
    }
    for (auto* event :
         {&EventManager::computerScreenExit, &EventManager::tvScreenExit, &EventManager::ActiveCrosshairUIEvent}) {
        WhileEnabled(*event, this, &CrosshairManagerUI::ActiveCrossHair);
    }
}

void CrosshairManagerUI::OnAttachment() {
    m_PauseHandler = GetModule<IPauseHandler>();
    m_InteractionHandler = GetModule<IInteractionHandler>();
    // Has to come before the subscriptions, since a change of item looks up its crosshair in this
    // list.
    SetupCrosshairs();
    if (auto* hands = GetModule<IWieldablesController>()) {
        // As soon as holstering starts, the old item is let go and the crosshair at index 0
        // returns, until the next one is equipped.
        hands->onWieldableHolsterStart.Add(this, [this](auto*) { OnWieldableChanged(nullptr); });
        hands->onWieldableEquipped.Add(this, &CrosshairManagerUI::OnWieldableChanged);
    }
}

void CrosshairManagerUI::SetupCrosshairs() {
    // The default takes index 0, which also serves items without a crosshair handler. The loop
    // skips it, or a second entry would shift the indices of those after it.
    m_Crosshairs = {m_DefaultCrosshair};
    for (auto* crosshair : Owner().GetAllInChildren<CrosshairUI>(Engine::Inactive::Include))
        if (m_DefaultCrosshair != crosshair) m_Crosshairs.emplace_back(crosshair);
    m_CurrentCrosshair = m_DefaultCrosshair;
}

bool CrosshairManagerUI::CanEnableCrosshair() const {
    const bool isPaused = m_PauseHandler && m_PauseHandler->PauseActive();
    return !isPaused && !PointsWithTheFinger();
}

/// At the register, unless the mouse is captured.
bool CrosshairManagerUI::PointsWithTheFinger() {
    return Focus::Current && Focus::Current->CurrentPlayerActionType() == Focus::Mode::ManageCashRegister &&
           !Engine::Input::IsMouseCaptured();
}

void CrosshairManagerUI::ActiveInterachCircle() {
    const bool looksAtSomething = m_InteractionHandler && m_InteractionHandler->Hover();
    // The circle needs a current crosshair that is itself active, so an item with a negative index
    // has no circle either.
    const bool isShown = m_CurrentCrosshair && m_CurrentCrosshair->Owner().ActiveSelf();
    m_crosshairCircle->SetActive(isShown && looksAtSomething);
}

/// In real time, as the crosshair has to disappear when the pause menu stops the game's time.
void CrosshairManagerUI::OnInterfaceUpdate() {
    // Comes before the early return, so that the circle also goes out when there is no current
    // crosshair.
    ActiveInterachCircle();
    if (!m_CurrentCrosshair) return;
    const float seconds = Engine::Time::UnscaledDelta();
    const bool shown = CanEnableCrosshair();
    const float wanted = shown ? m_CrosshairAlpha : 0;
    // Covers a share of the remaining way: at speed 5, a frame of 0.02 s covers a tenth, so from 0
    // towards 0.7 the first step is 0.07. The clamp keeps a frame longer than 0.2 s from
    // overshooting.
    m_CanvasGroup->alpha += (wanted - m_CanvasGroup->alpha) * Engine::Clamp01(seconds * m_AlphaLerpSpeed);
    constexpr float Steadiest = 0.01f;  // at 0 it would be invisible
    // Squaring narrows small values further: 0.5 gives 0.25, and 0.05 would give 0.0025 but is
    // raised to 0.01.
    m_CurrentCrosshair->UpdateSize(shown ? std::max(Spread() * Spread(), Steadiest) : 0.0f, seconds);
}

float CrosshairManagerUI::Spread() const { return m_CrosshairHandler ? m_CrosshairHandler->GetCrosshairAccuracy() : 1; }

void CrosshairManagerUI::OnWieldableChanged(WieldableSystem::IWieldable* wieldable) {
    // Unsubscribe while the pointers still refer to the old item; afterwards its events could no
    // longer be removed and would keep changing the crosshair.
    if (m_CrosshairHandler)
        m_CrosshairHandler->onCrosshairIndexChanged.Remove(this, &CrosshairManagerUI::ChangeCrosshair);
    if (m_UseHandler) m_UseHandler->onUse.Remove(this, &CrosshairManagerUI::OnWieldableUse);
    m_CrosshairHandler = dynamic_cast<WieldableSystem::ICrosshairHandler*>(wieldable);
    m_UseHandler = wieldable ? wieldable->Object().Get<WieldableSystem::IUseHandler>() : nullptr;
    if (m_CrosshairHandler) m_CrosshairHandler->onCrosshairIndexChanged.Add(this, &CrosshairManagerUI::ChangeCrosshair);
    if (m_UseHandler) m_UseHandler->onUse.Add(this, &CrosshairManagerUI::OnWieldableUse);
    ChangeCrosshair(m_CrosshairHandler ? m_CrosshairHandler->CrosshairIndex() : 0);
}

void CrosshairManagerUI::OnWieldableUse() {
    constexpr float Kick = 15;
    // A single step towards a wide size; the following interface updates lead it back to the
    // spread.
    if (m_CurrentCrosshair) m_CurrentCrosshair->UpdateSize(Kick, Engine::Time::FixedDelta);
}

void CrosshairManagerUI::ChangeCrosshair(int crosshairIndex) {
    if (m_CurrentCrosshair) m_CurrentCrosshair->Hide();
    m_CurrentCrosshair = nullptr;
    // Tested before the cast, which would turn -1 into a huge number and select the last
    // crosshair.
    if (crosshairIndex < 0 || m_Crosshairs.empty()) return;
    // With three crosshairs, index 7 becomes 2.
    m_CurrentCrosshair = m_Crosshairs[std::min(static_cast<std::size_t>(crosshairIndex), m_Crosshairs.size() - 1)];
    if (!isCovered) m_CurrentCrosshair->Show();
}

void CrosshairManagerUI::HideCrosshair() {
    isCovered = true;
    if (m_CurrentCrosshair) m_CurrentCrosshair->Hide();
    m_crosshairCircle->SetActive(false);
}

void CrosshairManagerUI::ActiveCrossHair() {
    isCovered = false;
    if (m_CurrentCrosshair) m_CurrentCrosshair->Show();
}

}  // namespace Trekmont::UISystem
