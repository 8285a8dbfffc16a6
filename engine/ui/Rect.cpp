/*
 * Turns short placement calls into anchors, pivot, size and offset, and converts points between
 * screen pixels and the rectangle's own space. The setters store fields and return the rectangle,
 * so calls can be chained. Without a Canvas among the parents, the conversions fall back on
 * Canvas::Scale() alone.
 */
#include "engine/ui/Rect.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"

namespace Engine {

Rect& Rect::At(Vec2 anchor, Vec2 offset) {
    anchorMin = anchorMax = pivot = anchor;
    anchoredPosition = offset;
    return *this;
}

Rect& Rect::Sized(float width, float height) {
    size = {width, height};
    return *this;
}

Rect& Rect::Across(float edge, float height, float distance) {
    anchorMin = {0, edge};
    anchorMax = {1, edge};
    pivot = {0.5f, edge};
    size = {0, height};
    anchoredPosition = {0, edge > 0 ? -distance : distance};
    return *this;
}

Rect& Rect::Fill(float margin) { return Fill(margin, margin, margin, margin); }

Rect& Rect::Fill(float left, float top, float right, float bottom) {
    anchorMin = Vec2(0);
    anchorMax = Vec2(1);
    pivot = Vec2(0.5f);
    // The size adds to the full stretch, so margins make it negative. Fill(10, 0, 30, 0) gives a
    // width of -40 and an x of -10: the middle moves away from the wider margin.
    size = {-left - right, -top - bottom};
    anchoredPosition = Vec2(left - right, bottom - top) * 0.5f;
    return *this;
}

Area Rect::LayoutArea() const { return Layout::AreaOf(Owner()); }

std::optional<Vec2> Rect::FromScreen(Vec2 screenPoint) const {
    const auto* canvas = Owner().GetInParents<Canvas>();
    const auto onCanvas = canvas ? canvas->FromScreen(screenPoint) : screenPoint / Canvas::Scale();
    const Affine pose = Layout::ToCanvas(Owner());
    // A pose flattened by a zero scale has no inverse, so there is no point to return.
    if (!onCanvas || !pose.HasInverse()) return {};
    return pose.Inverse().Point(*onCanvas);
}

Vec2 Rect::ScreenPosition() const {
    const Vec2 onCanvas = Layout::ToCanvas(Owner()).Point(LayoutArea().Centre());
    const auto* canvas = Owner().GetInParents<Canvas>();
    return canvas ? canvas->ToScreen(onCanvas) : onCanvas * Canvas::Scale();
}

}  // namespace Engine
