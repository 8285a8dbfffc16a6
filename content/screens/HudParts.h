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

/// The look that everything over the view of the shop shares.
Engine::BoxStyle HudBox(std::string_view colour);
/// A box as wide as what is put into it.
Engine::SceneObject& AddBubble(Engine::SceneObject& parent, std::string name, std::string_view colour);
/// How far down the screen the top bar reaches.
constexpr float TopBarFoot = 72;

/// What the player has to do before the day goes on, below the top bar.
Engine::Label& AddDayLine(Engine::SceneObject& parent, std::string name);

/// Shows Escape beside the button, as long as that is its key.
void AddEscapeCap(Engine::Button& button);

}  // namespace Velmora
