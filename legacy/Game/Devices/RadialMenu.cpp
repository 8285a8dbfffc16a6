#include "legacy/Game/Devices/RadialMenu.h"

#include <cmath>

#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"

namespace Hollwick {

using Engine::Theme;
using Engine::Vec2;

void RadialMenu::OnEnable() { Highlight(-1); }

int RadialMenu::PieceAt(Vec2 direction) const {
    const float angle = glm::degrees(std::atan2(direction.y, direction.x)) + 360;
    const float each = 360 / static_cast<float>(ringPieces.size());
    return static_cast<int>(std::fmod(angle, 360.0f) / each);
}

void RadialMenu::OnFrame() {
    const auto& pointer = Engine::Input::MainPointer();
    const Vec2 screen = Engine::Application::ScreenPixels();
    const Vec2 away = pointer.position - screen * 0.5f;
    const float distance = glm::length(away) / screen.y;
    constexpr float Inner = 0.17f, Outer = 0.43f;  // of the screen's height
    const bool isOnRing = distance > Inner && distance < Outer;
    const int piece = isOnRing ? PieceAt({away.x, -away.y}) : -1;
    if (piece != selection) Highlight(piece);
    if (piece >= 0 && pointer.wentUp) OnChosen(piece);
}

void RadialMenu::Highlight(int piece) {
    selection = piece;
    for (int i = 0; i < static_cast<int>(ringPieces.size()); ++i) {
        const auto& shown = ringPieces[static_cast<std::size_t>(i)];
        const bool isChosen = i == piece;
        shown.background->colour = Theme::GetColour(isChosen ? "surfaceRaised" : "hud");
        shown.icon->SetLocalScale(isChosen ? 1.2f : 1);
        if (shown.note) shown.note->colour = Theme::GetColour(isChosen ? "text" : "textOnDark");
    }
    if (piece < 0) nameText->SetText("");
    else nameText->SetText({table, ringPieces[static_cast<std::size_t>(piece)].name});
}

}  // namespace Hollwick
