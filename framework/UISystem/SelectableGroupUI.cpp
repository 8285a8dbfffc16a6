/*
 * Keeps one selectable of a group chosen. Presses on the members, the next and previous steps and
 * the start all lead to SelectSelectable, which swaps the choice, moves the frame, plays the sound
 * and then tells the listeners. SetSelectables replaces the members and must drop the old choice
 * along with its event handlers.
 */
#include "framework/UISystem/SelectableGroupUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "framework/UISystem/SelectableUI.h"

namespace Trekmont::UISystem {

void SelectableGroupUI::OnStart() {
    // SetSelectables clears the active one, so a choice made before the start is remembered here
    // and made again afterwards.
    const auto chosen = m_ActiveSelectable;  // since it was made
    if (m_FindChildrenAtStart) {
        Members found;
        for (auto* selectable : Owner().GetAllInChildren<SelectableUI>()) found.emplace_back(selectable);
        SetSelectables(std::move(found));
    }
    if (chosen) SelectSelectable(*chosen);
    else if (m_SelectFirstChildAtStart) SelectAt(0);
}

void SelectableGroupUI::SetSelectables(Members selectables) {
    for (const auto& old : m_Selectables) {
        // A member may have been destroyed since it was added.
        if (!old) continue;
        old->onPointerDown.Remove(this, &SelectableGroupUI::SelectSelectable);
        old->onPointerUp.Remove(this, &SelectableGroupUI::SelectSelectable);
    }
    if (m_ActiveSelectable) m_ActiveSelectable->Deselect();
    m_ActiveSelectable = nullptr;
    m_Selectables = std::move(selectables);
    for (const auto& selectable : m_Selectables) {
        selectable->onPointerDown.Add(this, &SelectableGroupUI::SelectSelectable);
        selectable->onPointerUp.Add(this, &SelectableGroupUI::SelectSelectable);
        selectable->Deselect();
    }
}

void SelectableGroupUI::SelectSelectable(SelectableUI& selectable) {
    constexpr float Pause = 0.4f;  // running through them makes one sound
    // A press chooses and the release calls this again, which ends here. Without it the sound and
    // onSelected would come twice.
    if (m_ActiveSelectable == &selectable) return;
    const auto* previous = m_ActiveSelectable ? &m_ActiveSelectable->Owner() : nullptr;
    if (m_ActiveSelectable) m_ActiveSelectable->Deselect();
    m_ActiveSelectable = selectable;
    selectable.Select();
    if (m_SelectionFrame) MoveFrame(previous, selectable.Owner());
    const float now = Engine::Time::UnscaledNow();
    // The first choice is silent, as there is no previous one. Changes at 1.0, 1.2 and 1.5 seconds
    // sound at 1.0 and 1.5 only.
    if (previous && now > m_NextTimeCanPlayAudio) {
        m_SelectAudio.Play2D();
        m_NextTimeCanPlayAudio = now + Pause;
    }
    onSelected(selectable);
}

// The frame becomes a child of the new choice at once and fills it. The slide is only an offset
// that starts at the old choice and shrinks to zero, so the frame ends in the right place even if
// the layout moves meanwhile.
void SelectableGroupUI::MoveFrame(const Engine::SceneObject* from, Engine::SceneObject& to) {
    constexpr float Sliding = 0.15f;
    m_SelectionFrame->SetActive(true);
    m_SelectionFrame->SetParent(&to, Engine::KeepPose::Local);
    auto& frame = *m_SelectionFrame->Get<Engine::Rect>();
    frame.Fill();
    const auto* chosen = to.Get<Engine::Graphic>();
    auto* frameGraphic = m_SelectionFrame->GetInChildren<Engine::Graphic>();
    if (m_SetFrameColorToSelected && chosen && frameGraphic) frameGraphic->colour = chosen->colour;
    if (!from) return;
    const auto way = from->Get<Engine::Rect>()->LayoutArea().Centre() - to.Get<Engine::Rect>()->LayoutArea().Centre();
    // Upward is positive in anchoredPosition but not in the layout. From a centre at (100, 50) to
    // one at (300, 90) the frame starts at (-200, 40).
    const Engine::Vec2 start{way.x, -way.y};
    frame.anchoredPosition = start;
    // An earlier slide would go on writing the same position.
    Engine::Tween::KillAll(frame);
    Engine::Tween::Value(
        frame, [] { return 1.0f; }, [&frame, start](float left) { frame.anchoredPosition = start * left; }, 0, Sliding)
        .Unscaled();
}

int SelectableGroupUI::GetIndexOfSelectable(const SelectableUI* selectable) const {
    const auto found = std::ranges::find(m_Selectables, selectable, &Engine::Ref<SelectableUI>::Get);
    return found == m_Selectables.end() ? -1 : static_cast<int>(found - m_Selectables.begin());
}

void SelectableGroupUI::SelectAt(int index) {
    const int count = static_cast<int>(m_Selectables.size());
    // With five members, 5 becomes 0 and -1 becomes 4. With none chosen the next one is index 0,
    // and an empty group does nothing.
    if (count > 0) SelectSelectable(*m_Selectables[static_cast<std::size_t>((index + count) % count)]);
}

}  // namespace Trekmont::UISystem
