#pragma once

#include <string>
#include <string_view>

namespace Engine {
class SceneObject;
class Button;
class Label;
struct BoxStyle;
}  // namespace Engine

namespace Velmora {

/// What lies over the view of the shop looks alike.
Engine::BoxStyle HudBox(std::string_view colour);
/// A box as wide as what is put into it.
Engine::SceneObject& AddBubble(Engine::SceneObject& parent, std::string name, std::string_view colour);
/// So far down the screen the top bar reaches.
constexpr float TopBarFoot = 72;

/// What the player has to do before the day goes on, below the top bar.
Engine::Label& AddDayLine(Engine::SceneObject& parent, std::string name);

/// Escape is written beside what it closes or opens.
void AddEscapeCap(Engine::Button& button);

}  // namespace Velmora
