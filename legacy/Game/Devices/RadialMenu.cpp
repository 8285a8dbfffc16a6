/*
 * Finds the piece of the ring under the pointer from its distance and angle to the middle. OnFrame
 * does this for the highlight and the arrow. A click works out its piece again from its own
 * position, so it doesn't depend on what was highlighted last.
 */
#include "legacy/Game/Devices/RadialMenu.h"

#include <cmath>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Theme.h"

namespace Hollwick {

using Engine::Theme;
using Engine::Vec2;

void RadialMenu::OnEnable() { HighlightActiveElement(-1); }

// Brings the -180 to 180 of atan2 into 0 up to 360: -90 becomes 270, and 45 becomes 405 and then
// 45 again.
float RadialMenu::NormalizeAngle(float degrees) { return std::fmod(degrees + 360, 360.0f); }

int RadialMenu::GetActiveElement(Vec2 direction) const {
    const float degreesPerPiece = 360 / static_cast<float>(ringPieces.size());
    const float currentAngle = NormalizeAngle(glm::degrees(std::atan2(direction.y, direction.x)));
    // With eight pieces of 45 degrees, straight up is 90 / 45 = 2, the third piece. There must be
    // at least one piece.
    return static_cast<int>(currentAngle / degreesPerPiece);
}

Vec2 RadialMenu::FromMiddle(Vec2 screenPoint) const {
    const Vec2 way = screenPoint - Owner().Get<Engine::Rect>()->ScreenPosition();
    // Screen y grows downwards and is turned round. At a canvas scale of 2, 400 pixels become 200
    // units, which PieceAt finds within the ring.
    return Vec2(way.x, -way.y) / Engine::Canvas::Scale();
}

int RadialMenu::PieceAt(Vec2 fromMiddle) const {
    constexpr float Inner = 122, Outer = 310;
    const float distance = glm::length(fromMiddle);
    return distance > Inner && distance < Outer ? GetActiveElement(fromMiddle) : -1;
}

void RadialMenu::OnFrame() {
    const auto& pointer = Engine::Input::MainPointer();
    const auto* front = Engine::Pointing::Over(pointer.id);
    const Vec2 away = FromMiddle(pointer.position);
    // If something else lies over the ring at the pointer, no piece is selected.
    const int piece = front && front->GetInParents<RadialMenu>() == this ? PieceAt(away) : -1;
    // Only on a change, or the sound and the tweens would start again every frame.
    if (piece != selection) HighlightActiveElement(piece);
    arrow->SetActive(piece >= 0);
    // Counted anticlockwise from up: pointing right gives -90, a quarter turn clockwise.
    arrow->SetLocalEuler({0, 0, glm::degrees(std::atan2(-away.x, away.y))});  // the arrow is drawn pointing up
}

void RadialMenu::OnPointerClick(Engine::PointerEvent& event) {
    const int piece = PieceAt(FromMiddle(event.position));
    event.passedOn = piece < 0;  // a tap beside the ring may be meant for the nearest button
    if (event.button == 0 && piece >= 0) OnChosen(piece);
}

void RadialMenu::PieceRing::Show(bool isSelected) const {
    constexpr float normalLocalScale = 1, selectedLocalScale = 1.2f, Seconds = 0.2f;
    background->colour = Theme::GetColour(isSelected ? "surfaceRaised" : "hud");
    // Otherwise a piece left while still growing would be pulled to two sizes.
    Engine::Tween::KillAll(*icon);
    Engine::Tween::Scale(*icon, Engine::Vec3(isSelected ? selectedLocalScale : normalLocalScale), Seconds).Unscaled();
    if (note) note->colour = Theme::GetColour(isSelected ? "text" : "textOnDark");
}

void RadialMenu::HighlightActiveElement(int piece) {
    selection = piece;
    // Everything is reset first, so -1 leaves just the question.
    for (const auto& other : ringPieces) other.DeSelect();
    nameText->SetText(question);
    noteText->SetText("");
    if (piece < 0) return;
    const auto& chosen = ringPieces.at(static_cast<std::size_t>(piece));
    chosen.Select();
    nameText->SetText({table, chosen.name});
    const bool saysMore = chosen.note && chosen.note->Text() != nameText->Text();  // e.g. a price, not the name again
    if (saysMore) noteText->SetText(chosen.note->Text());
    hoverSound.Play2D();
}

}  // namespace Hollwick
