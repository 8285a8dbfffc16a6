/*
 * Turns pointer events into brush strokes, stickers or a moving view. OnPointerDown decides which
 * by whether Find hits the model; OnDrag continues with PaintTo or Look. The painting itself is
 * done by the model's canvas. `loose` means that the canvas's latest step is a sticker that may
 * still be replaced, so whatever else changes the painting must reset it, or the next Stick would
 * undo the wrong step.
 */
#include "store/Game/ProductPaint/PaintingHand.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Window.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "store/Game/ProductPaint/PaintablePreviewModelController.h"

namespace Velmora::Game::ProductPaint {

using Engine::Vec2;
using Engine::Vec3;

void PaintingHand::Choose(Tool newTool) {
    tool = newTool;
    brush.erases = tool == Tool::Eraser;
    loose.reset();
}

void PaintingHand::SetModel(PaintablePreviewModelController* newModel) {
    model = newModel;
    loose.reset();
    fingers.clear();
    // Zoom and height start afresh; the angle of the turntable stays.
    zoom = 1;
    height = 0;
}

void PaintingHand::TakeSticker(std::shared_ptr<const Engine::Texture> picture) {
    loose.reset();
    sticker.picture = std::move(picture);
    sticker.angle = 0;
}

void PaintingHand::SetSticker(const Engine::MeshCanvas::Sticker& value) {
    sticker = value;
    // Placing it again at the same spot replaces the old version, as Stick first undoes that.
    if (loose) Stick(*loose);
}

void PaintingHand::PaintAll() {
    loose.reset();
    if (model) model->Canvas().Fill(brush.colour);
}

void PaintingHand::Load(const Engine::Texture& picture) {
    loose.reset();
    if (model) model->LoadTexture(picture);
}

bool PaintingHand::CanUndo() const { return model && model->Canvas().CanUndo(); }

void PaintingHand::Undo() {
    loose.reset();
    last.reset();
    if (model) model->Canvas().Undo();
}

void PaintingHand::UndoAll() {
    Undo();
    if (model) model->Canvas().UndoAll();
}

void PaintingHand::TurnTo(float degrees) {
    // Brings the angle between -180 and 180, so 270 becomes -90.
    turn = std::remainder(degrees, 360.0f);
    constexpr float Front = 180;  // models look along z, and so does the camera
    turntable->SetLocalEuler({0, Front + turn, 0});
    OnTurned(turn);
}

std::optional<PaintingHand::Spot> PaintingHand::Find(Vec2 screenPoint) const {
    if (!model || tool == Tool::None || (IsSticking() && !sticker.picture)) return std::nullopt;
    return model->Canvas().Find(model->FromWorld(Engine::Camera::ScreenRay(screenPoint)));
}

void PaintingHand::OnPointerDown(Engine::PointerEvent& event) {
    fingers[event.pointer] = event.position;
    if (fingers.size() > 1) {
        // Two fingers move the view; if the first one has already painted, that is undone.
        if (std::exchange(isPainting, false)) Undo();
        return;
    }
    // A press beside the model, or with another button, moves the view, even if the drag later
    // crosses the model.
    isPainting = event.button == 0 && Find(event.position);
    if (!isPainting) return;
    loose.reset();
    // Otherwise the brush would draw a line from the end of the previous stroke.
    last.reset();
    lastPoint = event.position;
    model->Canvas().BeginStroke();
    if (IsSticking()) stickSound.Play2D();
    PaintTo(event.position);
}

void PaintingHand::OnDrag(Engine::PointerEvent& event) {
    const auto moved = fingers.find(event.pointer);
    if (moved == fingers.end()) return;
    // The added 1 prevents a division by zero. A single finger is both first and last, so its
    // ratio is 1 and the zoom stays.
    const auto apart = [this] { return glm::distance(fingers.begin()->second, fingers.rbegin()->second) + 1; };
    const float before = apart();
    const Vec2 drag = event.position - moved->second;
    moved->second = event.position;
    if (isPainting) PaintTo(event.position);
    else Look(drag / static_cast<float>(fingers.size()), apart() / before);
}

void PaintingHand::OnPointerUp(Engine::PointerEvent& event) {
    fingers.erase(event.pointer);
    isPainting = false;
}

// A scroll of 4 doubles the zoom and -4 halves it, within the limits in Look.
void PaintingHand::OnScroll(Engine::PointerEvent& event) { Look(Vec2(0), std::exp2(event.scroll / 4)); }

void PaintingHand::Look(Vec2 drag, float nearer) {
    constexpr float AcrossTheScreen = 300, Nearest = 4;
    const auto screen = static_cast<float>(Engine::Window::Pixels().y);
    // Measured against the screen's height, so the resolution doesn't matter: 540 of 1080 pixels
    // turn the model by 150 degrees.
    TurnTo(turn - drag.x * AcrossTheScreen / screen);
    zoom = std::clamp(zoom * nearer, 1.0f, Nearest);
    // Uses the new zoom, so a closer view moves more slowly: at zoom 2, 270 of 1080 pixels change
    // the height by 0.25.
    height = std::clamp(height + 2 * drag.y / screen / zoom, -1.0f, 1.0f);
}

void PaintingHand::PaintTo(Vec2 screenPoint) {
    if (IsSticking()) {
        if (const auto spot = Find(screenPoint)) Stick(*spot);
        return;
    }
    // Fast movements skip folds and edges: follow the surface between the two points.
    constexpr float Step = 12;
    // 30 pixels give 3 steps of 10. There is at least one, so that a press without movement paints
    // too.
    const int steps = std::max(1, static_cast<int>(std::ceil(glm::distance(lastPoint, screenPoint) / Step)));
    for (int i = 1; i <= steps; ++i) {
        const auto spot = Find(glm::mix(lastPoint, screenPoint, static_cast<float>(i) / static_cast<float>(steps)));
        if (spot) model->Canvas().Paint(last.value_or(*spot), *spot, brush);
        // A miss is stored as well, so that after a gap the brush starts anew instead of drawing
        // across it.
        last = spot;
    }
    lastPoint = screenPoint;
}

void PaintingHand::Stick(const Spot& spot) {
    auto& canvas = model->Canvas();
    // Dragging moves the sticker: the previous placement is removed before the new one is made.
    if (loose) canvas.Undo();
    canvas.BeginStroke();
    canvas.Place(sticker, spot);
    loose = spot;
}

void PaintingHand::OnFrame() { ShowRing(); }

void PaintingHand::ShowRing() {
    const auto& pointer = Engine::Input::MainPointer();
    const auto below = Engine::Pointing::ObjectsAt(pointer.position);
    const bool hovers = !Engine::Input::UsesTouch() && !below.empty() && below.front() == &Owner();
    // While something touches the screen, the ring shows only during painting; otherwise the mouse
    // must be over this object with nothing in front.
    const bool isOver = fingers.empty() ? hovers : isPainting;
    const auto spot = !IsSticking() && isOver ? Find(pointer.position) : std::nullopt;
    ring->Owner().SetActive(spot.has_value());
    if (!spot) return;
    const Vec3 place = model->ToWorld(spot->position);
    const auto middle = Engine::Camera::WorldToScreen(place);
    // A second point, one brush radius above the first, gives the ring's size on screen, so it
    // follows the zoom.
    const auto edge = Engine::Camera::WorldToScreen(place + Engine::Up * brush.radius);
    if (!middle || !edge) return;
    const float side = 2 * glm::distance(Vec2(*middle), Vec2(*edge)) / Engine::Canvas::Scale();
    auto& rect = *ring->Owner().Get<Engine::Rect>();
    const Vec2 at = pointer.position / Engine::Canvas::Scale();
    rect.At({0, 1}, {at.x, -at.y}).Sized(side, side);
    rect.pivot = Vec2(0.5f);
    ring->style.radius = side / 2;
    ring->style.fill = brush.erases ? Engine::Colour{1, 1, 1, 0.3f} : brush.colour.WithAlpha(0.35f);
}

}  // namespace Velmora::Game::ProductPaint
