#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Rect;
}  // namespace Engine

namespace Velmora {

/// Adapts the action keys to the device that was used last, and arranges them. On touch screens the most important one
/// is in the corner, large and marigold, and the others have fixed places, so that the thumb finds them without
/// looking. For mouse and keyboard they are small hints in the other corner. The buttons stay the same.
class ActionKeys : public Engine::Component {
public:
    static constexpr int NeverLeads = 0;
    /// The place of a key's hint.
    enum class Hint {
        Column,
        Always,  // in the column too, but always possible, so it is dropped first
        Moving,  // dropped even earlier: by the time there are many hints, the player knows it
        Prompt,  // at the crosshair
        Beside,  // at the object itself, on a panel that names the key
        Right,   // in the opposite corner
    };
    struct Key {
        Engine::Ref<Engine::Button> button;
        int leads = NeverLeads;  // of the visible keys, the lowest value gets the corner
        /// Counted from the corner, left and up; if 0, the key is stacked above the corner with others of its kind.
        Engine::Vec2 cell{0};
        Hint hint = Hint::Column;
        float fromTop = 0;  // if set, the key is at the side of the screen, at that distance from the top
    };
    std::vector<Key> keys;
    Engine::Ref<Engine::Rect> pauseButton;  // keys at the side are placed below it

    /// The large one in the corner; none with mouse and keyboard.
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
    Engine::Ref<Engine::Button> foremost;  // what would have the corner if nothing had been pressed
    Engine::Ref<Engine::Button> kept;      // pressed in the corner; stays there while it is shown
    float keptAt = 0;                      // when it was last shown
    float pressedAt = 0;
    bool forThumbs = true;
};

}  // namespace Velmora
