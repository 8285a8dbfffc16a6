#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Rect;
}  // namespace Engine

namespace Velmora {

/// Dresses the action keys for the device that was used last, and gives them their places. Under a thumb what matters
/// most now lies in the corner, large and marigold, and the others keep their places, so that it finds them without a
/// look. For mouse and keys they are small hints in the other corner. They stay the same buttons.
class ActionKeys : public Engine::Component {
public:
    static constexpr int NeverLeads = 0;
    /// Where a key has its hint.
    enum class Hint {
        Column,
        Always,  // there too, but it can be done at any time, so it makes room first
        Moving,  // even before that: it is known by the time that there is much else to do
        Prompt,  // at the crosshair
        Beside,  // at the thing itself, on a panel that names the key
        Right,   // in the corner opposite
    };
    struct Key {
        Engine::Ref<Engine::Button> button;
        int leads = NeverLeads;  // the lowest of those shown takes the corner
        /// Counted from the corner, left and up; without it, the key lies above the corner with others of its kind.
        Engine::Vec2 cell{0};
        Hint hint = Hint::Column;
        float fromTop = 0;  // at the screen's side instead, that far down
    };
    std::vector<Key> keys;
    Engine::Ref<Engine::Rect> pauseButton;  // those at the side stand below it

    /// The large one in the corner; none while the player uses mouse and keys.
    const Engine::Button* UnderThumb() const { return forThumbs ? leading.Get() : nullptr; }

    void OnWake() override { Place(true); }
    void OnLateFrame() override;

private:
    enum class Shape { Lead, Wide, Small, Side };
    const Key* ChooseLead();
    void Place(bool forThumbs);
    void LayForThumbs(const Key* lead);
    void LayAsHints(const Key* lead);
    static void Put(Engine::Button& button, Shape shape, Engine::Vec2 anchor, Engine::Vec2 fromCorner);

    Engine::Ref<Engine::Button> leading;
    Engine::Ref<Engine::Button> foremost;  // what would lead if nothing had been pressed
    Engine::Ref<Engine::Button> kept;      // pressed while it led; stays under the thumb as long as it is shown
    float keptAt = 0;                      // when it was last there
    float pressedAt = 0;
    bool forThumbs = true;
};

}  // namespace Velmora
