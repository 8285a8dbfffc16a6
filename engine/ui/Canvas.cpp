/*
 * Tracks the enabled canvases and converts points between window pixels, canvas units and the
 * world. Screen canvases need only the factor from Scale. Boards go through ToWorld, whose result
 * depends on the eye, so FromScreen and ToScreen both take the eye from a camera ray.
 */
#include "engine/ui/Canvas.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/app/Window.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

namespace Engine {
namespace {

std::vector<Canvas*>& EnabledCanvases() {
    static auto* canvases = new std::vector<Canvas*>;
    return *canvases;
}

}  // namespace

/// On a narrow screen everything gets smaller instead of running into each other.
float Canvas::Scale() {
    constexpr float LeastWidth = 1280;
    // At least one pixel, so that Scale can't become 0 and ScreenSize can divide by it. A window
    // of 1080 x 1920 gives min(2.67, 0.84) = 0.84.
    const Vec2 pixels = glm::max(Vec2(1), Vec2(Window::Pixels()));
    return std::min(pixels.y / Height, pixels.x / LeastWidth);
}
Vec2 Canvas::ScreenSize() { return Window::Pixels() / Scale(); }

void Canvas::OnEnable() { EnabledCanvases().push_back(this); }
void Canvas::OnDisable() { std::erase(EnabledCanvases(), this); }

std::vector<Canvas*> Canvas::Shown(Space space) {
    std::vector<Canvas*> shown;
    for (auto* canvas : EnabledCanvases()) {
        const Vec3 scale = canvas->Owner().LocalScale();
        if (canvas->space == space && scale.x != 0 && scale.y != 0) shown.push_back(canvas);
    }
    // Stable, so among equal orders the canvas enabled last lies in front.
    std::ranges::stable_sort(shown, {}, &Canvas::order);
    return shown;
}

float Canvas::UnitFrom(Vec3 eye) const {
    // With a maxSizeDistance of 2, an eye 1 m away halves the unit.
    return worldScale * std::min(1.0f, glm::distance(eye, Owner().Position()) / std::max(maxSizeDistance, 1e-3f));
}

Mat4 Canvas::ToWorld(Vec3 eye) const {
    const auto& object = Owner();
    Mat4 board = object.ToWorld();
    if (facesCamera) {
        const Vec3 up = object.Up();
        const Vec3 away = object.Position() - eye;
        // Seen from straight above or below, nothing level is left, and the board keeps its own
        // rotation.
        const Vec3 level = away - up * glm::dot(away, up);
        if (Normalized(level) != Vec3(0)) {
            board = glm::scale(PoseMatrix(object.Position(), LookRotation(level, up)), object.WorldScale());
        }
    }
    const float unit = UnitFrom(eye);
    board = glm::scale(board, Vec3(unit, -unit, unit));
    return glm::translate(board, Vec3(worldSize * -0.5f, 0));
}

std::optional<Vec2> Canvas::FromScreen(Vec2 screenPoint) const {
    if (space == Space::Screen) return screenPoint / Scale();
    if (!Camera::Main()) return {};
    const Ray ray = Camera::ScreenRay(screenPoint);
    const Mat4 toBoard = glm::inverse(ToWorld(ray.origin));
    const Vec3 origin(toBoard * Vec4(ray.origin, 1));
    const Vec3 direction(toBoard * Vec4(ray.direction, 0));
    // The board is the plane z = 0. Negative steps lie behind the eye; a parallel ray gives
    // infinity or NaN, and the negated comparison below catches NaN too.
    const float steps = -origin.z / direction.z;
    if (!(steps > 0) || !std::isfinite(steps)) return {};
    return Vec2(origin + direction * steps);
}

Vec2 Canvas::ToScreen(Vec2 point) const {
    if (space == Space::Screen) return point * Scale();
    const Vec3 world(ToWorld(Camera::ScreenRay(Vec2(0)).origin) * Vec4(point, 0, 1));
    return Vec2(Camera::WorldToScreen(world).value_or(Vec3(-1)));
}

}  // namespace Engine
