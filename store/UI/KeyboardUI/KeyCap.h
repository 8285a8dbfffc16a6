#pragma once

#include <span>
#include <vector>

#include "engine/input/KeyCode.h"
#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Velmora {

/// The key that presses a button, drawn as on a keyboard or a mouse. Shown only while the player uses those.
class KeyCap : public Engine::Component {
public:
    /// Shows the key of the first visible one.
    std::vector<Engine::Ref<Engine::Button>> buttons;
    /// For keys without a button on the screen, drawn side by side.
    std::vector<Engine::KeyCode> keys;
    /// Marigold and larger, for the most important key.
    bool leads = false;
    bool hidden = false;
    /// Makes the button wider by EscapeKeyWidth while the key is shown.
    bool widens = false;
    /// Shows the button's key only if it is Escape.
    bool onlyEscape = false;
    static constexpr float EscapeKeyWidth = 50;

    /// Adds it in front of the row's current content.
    static KeyCap& Add(Engine::SceneObject& row);
    /// Its only child: switch it off while the key does nothing.
    Engine::SceneObject& Face() const { return *face; }

    void OnEnable() override;
    void OnLateFrame() override;

private:
    std::span<const Engine::KeyCode> Shown() const;
    void Draw(std::span<const Engine::KeyCode> shown);

    Engine::Ref<Engine::SceneObject> cap, face;
    Engine::Ref<Engine::Box> box;
    Engine::Ref<Engine::Label> letters;
    Engine::Ref<Engine::Image> mouse;
    std::vector<Engine::KeyCode> drawn;
    bool drawnLeading = false;
    float widened = 0;
};

}  // namespace Velmora
