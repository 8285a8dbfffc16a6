/*
 * Hands drags and key steps on to a ScrollBehaviour found through its parents, and takes its fill
 * from the theme by control state.
 */
#include "engine/ui/ScrollHandle.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/ScrollBehaviour.h"

namespace Engine {

void ScrollHandle::OnDrag(PointerEvent& event) {
    if (auto* scroll = Owner().GetInParents<ScrollBehaviour>()) scroll->DragBar(event);
}

bool ScrollHandle::Step(Vec2 way) {
    auto* scroll = Owner().GetInParents<ScrollBehaviour>();
    return scroll && scroll->Step(way);
}

void ScrollHandle::Restyle() {
    // Indexed by State(), so the order has to match ControlState: normal, hover, pressed,
    // disabled, selected.
    static constexpr const char* Colours[] = {"lineStrong", "textMuted", "text", "line", "selected"};
    auto* box = Owner().Get<Box>();
    if (box) box->style.fill = Theme::GetColour(Colours[static_cast<std::size_t>(State())]);
}

}  // namespace Engine
