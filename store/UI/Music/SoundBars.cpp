/*
 * Draws a row of bars whose heights come from two added sine waves. Their clock advances only
 * between Play and Pause, so pausing freezes the bars where they are.
 */
#include "store/UI/Music/SoundBars.h"

#include <cmath>

#include "engine/scene/Time.h"
#include "engine/ui/Painter.h"
#include "engine/ui/Rect.h"

namespace Velmora::Game::Music::UI {

void SoundBars::OnFrame() {
    if (playing) time += Engine::Time::UnscaledDelta();
}

void SoundBars::Paint(Engine::Painter& painter, const Engine::Area& area) const {
    constexpr int Count = 12;
    constexpr float Width = 0.55f;  // share of a bar's space
    const float room = area.Size().x / Count;
    for (int i = 0; i < Count; ++i) {
        // Two rhythms that never coincide, so that no pattern is visible.
        const float at = static_cast<float>(i);
        // The sines add at most 0.45 either way, so a height stays between 0.1 and 1 of the area:
        // no bar vanishes or sticks out.
        const float height =
            0.55f + 0.27f * std::sin(time * 5.1f + at * 2.4f) + 0.18f * std::sin(time * 7.9f + at * 4.1f);
        const float left = area.min.x + room * (at + (1 - Width) / 2);
        const Engine::Area bar{{left, area.max.y - area.Size().y * height}, {left + room * Width, area.max.y}};
        painter.DrawBox(bar, {.fill = colour, .radius = 3});
    }
}

}  // namespace Velmora::Game::Music::UI
