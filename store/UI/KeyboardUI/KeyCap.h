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

/// The key that presses a button, drawn as on a keyboard or a mouse. It is there while the player uses those.
class KeyCap : public Engine::Component {
public:
    /// The first of them that is shown.
    std::vector<Engine::Ref<Engine::Button>> buttons;
    /// For what no button of the screen does: these keys, side by side.
    std::vector<Engine::KeyCode> keys;
    /// Marigold and larger, for what matters most now.
    bool leads = false;
    bool hidden = false;
    /// The button gets as much wider.
    bool widens = false;
    /// Other keys of the button aren't shown.
    bool onlyEscape = false;
    static constexpr float EscapeRoom = 50;

    /// In front of what the row has by then.
    static KeyCap& Add(Engine::SceneObject& row);
    /// Its only child: who switches it off says that the key does nothing now.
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
