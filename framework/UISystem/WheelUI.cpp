/*
 * Runs a wheel of choices from opening to the reported result. StartInspection shows the panel,
 * resets the pointer state and registers a pause locker; OnInterfaceUpdate then turns pointer
 * movement into a highlighted slot. ChoosePointed, LetGo and Leave close it through EndInspection,
 * which removes the locker and passes the result to OnClosed. The derived class supplies the slot
 * count and the slot to start from.
 */
#include "framework/UISystem/WheelUI.h"

#include <algorithm>
#include <cmath>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont::UISystem {

using Engine::Vec2;

namespace {

/// Degrees from straight up, to the left: 0..360.
float CalculateMouseAngle(Vec2 direction) {
    // Negating x makes the angle grow to the left: (0, 1) gives 0, (-1, 0) gives 90, and (1, 0)
    // gives -90, which becomes 270.
    const float angle = glm::degrees(std::atan2(-direction.x, direction.y));
    return angle < 0 ? angle + 360 : angle;
}

}  // namespace

void WheelUI::OnAttachment() { m_Page->OnClick.Add(this, &WheelUI::ChoosePointed); }

bool WheelUI::IsVisible() const { return m_Panel->IsVisible(); }

void WheelUI::StartInspection() {
    auto& pause = Module<IPauseHandler>();
    if (IsVisible() || pause.PauseActive() || Engine::Time::FrameCount() == closedIn) return;
    m_Panel->Show(true);
    openedAt = Engine::Time::UnscaledNow();
    travelled = 0;
    pointed = false;
    m_DirectionOfSelection = Vec2(0);
    TurnArrow(false);
    // With both equal, closing before another slot is highlighted counts as no change and reports
    // None.
    m_HighlightedSlot = m_SlotBefore = OnOpened();
    // Called directly, because Highlight returns early for the slot that is already set.
    ShowHighlighted();
    pause.RegisterLocker(
        this, {.UnlockCursor = true, .BlurBackground = true, .BlurForeground = true, .EnableColorTweaks = true},
        [this] { Leave(); });
}

void WheelUI::EndInspection() {
    if (!IsVisible()) return;
    m_Panel->Show(false);
    closedIn = Engine::Time::FrameCount();
    Module<IPauseHandler>().UnregisterLocker(this);
    // Comes after the panel is hidden and the locker is gone, so OnClosed runs with the wheel
    // already shut.
    OnClosed(ChangesNothing() ? None : m_HighlightedSlot);
}

Vec2 WheelUI::FromMiddle() const {
    const Vec2 way = Engine::Input::MainPointer().position - m_Page->Owner().Get<Engine::Rect>()->ScreenPosition();
    return {way.x, -way.y};
}

bool WheelUI::IsFingerBeside() const {
    if (!Engine::Input::UsesTouch()) return false;
    // Dividing by the scale brings pixels to the unit of m_RingFrom and m_RingTo.
    const float away = glm::length(FromMiddle()) / Engine::Canvas::Scale();
    return away < m_RingFrom || away > m_RingTo;
}

void WheelUI::ChoosePointed() {
    if (!Engine::Input::MainPointer().wentUp) return LetGo();  // a key was pressed, perhaps the very tap that opened it
    if (IsFingerBeside()) return Leave();
    const Vec2 way = FromMiddle();
    const float away = glm::length(way);
    // The lower limit of one pixel also keeps the division by away from a zero length.
    const bool isAtSlot = away > std::max(m_Hole * Engine::Canvas::Scale(), 1.0f);
    // Uses the raw direction, since the smoothed one may still lag behind the pointer.
    if (isAtSlot) Highlight(GetHighlightedSlot(way / away));
    EndInspection();
}

void WheelUI::LetGo() {
    constexpr float Tap = 0.3f;    // seconds
    if (IsFingerBeside()) return;  // the finger let go of the wheel's button; it taps a choice next
    // A release within 0.3 s without pointing leaves the wheel open for a later click; a longer
    // hold takes the highlighted slot.
    if (pointed || Engine::Time::UnscaledNow() > openedAt + Tap) EndInspection();
}

void WheelUI::OnInterfaceUpdate() {
    if (!IsVisible()) return;
    const auto& pointer = Engine::Input::MainPointer();
    // The finger that taps the wheel's button never lies quite still.
    constexpr float Tremble = 8;
    // The mouse is put in the middle when it is let go.
    const bool opens = Engine::Time::UnscaledNow() == openedAt || glm::length(FromMiddle()) < 2;
    if (!opens) travelled += glm::length(pointer.delta);
    // Once true, it stays so until the next opening. At a canvas scale of 2, the pointer must
    // travel more than 16 pixels.
    pointed = pointed || travelled > Tremble * Engine::Canvas::Scale() || (pointer.wentDown && !opens);
    if (!pointed) return;
    // Going back to the first slot means that closing now changes nothing.
    if (IsFingerBeside()) Highlight(m_SlotBefore);
    else UpdateSelection(FromMiddle());
}

void WheelUI::Leave() {
    // EndInspection reads this, so it must be set first for OnClosed to get None.
    m_HighlightedSlot = None;
    EndInspection();
}

void WheelUI::UpdateSelection(Vec2 input) {
    if (!IsVisible()) return;
    const float away = glm::length(input);
    if (m_Hole > 0 && away < m_Hole * Engine::Canvas::Scale()) {
        TurnArrow(false);
        return Highlight(None);
    }
    // So close to the middle there is no useful direction, and a length of 0 couldn't be divided
    // by.
    if (away < 1) return;
    const float share = Engine::Clamp01(Engine::Time::UnscaledDelta() * m_Sensitivity);
    // Eases towards the pointer: at sensitivity 3, a frame of 0.02 s covers 6 percent of the
    // remaining way.
    m_DirectionOfSelection += (input / away - m_DirectionOfSelection) * share;
    TurnArrow(true);
    Highlight(GetHighlightedSlot(m_DirectionOfSelection));
}

void WheelUI::TurnArrow(bool shown) const {
    if (!m_DirectionArrow) return;
    m_DirectionArrow->SetActive(shown);
    m_DirectionArrow->SetLocalEuler({0, 0, CalculateMouseAngle(m_DirectionOfSelection)});
}

int WheelUI::GetHighlightedSlot(Vec2 direction) const {
    const int count = SlotCount();
    // Each slot is centred on its angle. With 8 slots, 50 degrees gives 1.1 and so slot 1, while
    // 350 gives 7.8, rounds to 8 and wraps to slot 0. SlotCount must be above 0.
    return Engine::RoundToInt(CalculateMouseAngle(direction) * static_cast<float>(count) / 360) % count;
}

void WheelUI::Highlight(int slot) {
    if (slot == m_HighlightedSlot) return;
    m_HighlightedSlot = slot;
    ShowHighlighted();
}

void WheelUI::ShowHighlighted() {
    OnHighlighted(m_HighlightedSlot);
    m_KeyDoes->SetText(ChangesNothing() ? Engine::Wording("General", "Close")
                                        : Engine::Wording("PlayerTable", "Choose"));
}

}  // namespace Trekmont::UISystem
