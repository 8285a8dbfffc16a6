#pragma once

#include "engine/core/Colour.h"
#include "engine/text/Wording.h"

namespace Engine {
class Button;
class SceneObject;
class Slider;
}  // namespace Engine
namespace Velmora::Game {
class TextInputTutorial;
}

/// For screens on which the player changes something in the world above a white panel.
namespace Velmora::EditorParts {

/// For two or three choices that exclude each other. The screen marks the chosen one.
Engine::SceneObject& AddSegments(Engine::SceneObject& parent, const char* name);
Engine::Button& AddSegment(Engine::SceneObject& segments, const char* name, const Engine::Wording& text);
/// Its word is an entry of the table "Menu".
Engine::Slider& AddSlider(Engine::SceneObject& column, const char* entry, const char* icon, float lowest,
                          float highest);

/// A caret on the wall, and an invisible field, for writing on solid letters.
void AddTyping(Game::TextInputTutorial& typing, Engine::SceneObject& page, Engine::Colour caret = {});
/// Brings the phone's keyboard.
Engine::Button& AddTypeButton(Engine::SceneObject& parent, Game::TextInputTutorial& typing);

}  // namespace Velmora::EditorParts
