/*
 * Moves a scroll area on request, either to a share of its range or just far enough to show an
 * item, and stops any glide first so that it can't carry the content on.
 */
#include "engine/scene/SceneObject.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Rect.h"
#include "engine/ui/ScrollBehaviour.h"

namespace Engine {

void ScrollArea::OnWake() { Owner().Require<ScrollBehaviour>(); }

void ScrollArea::SetPosition(float value) {
    flick = 0;
    ScrollBehaviour::MoveTo(*this, Clamp01(value) * ScrollBehaviour::Range(*this));
}

void ScrollArea::Reveal(const SceneObject& item) {
    const auto* rect = item.Get<Rect>();
    if (!rect || !content || !item.IsBelow(*content)) return;
    const int axis = horizontal ? 0 : 1;
    const Area wanted = rect->LayoutArea(), view = Owner().Get<Rect>()->LayoutArea();
    const float above = wanted.min[axis] - view.min[axis];
    const float below = wanted.max[axis] - view.max[axis];
    flick = 0;
    if (above < 0) {
        ScrollBehaviour::MoveTo(*this, offset + above);
    } else if (below > 0) {
        // An item longer than the view stops with its beginning at the view's edge. With a view of
        // 0 to 100 and an item of 20 to 150, it moves by 20, not 50.
        ScrollBehaviour::MoveTo(*this, offset + std::min(below, above));
    }
}

}  // namespace Engine
