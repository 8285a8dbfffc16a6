/*
 * Moves a rect with a tween that runs from 0 to 1 and blends between its position at the time of
 * the call and the goal.
 */
#include "casino-kits/blackjack/Slide.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Rect.h"

namespace Casino::Kit {

Engine::Tween Slide(Engine::Rect& rect, Engine::Vec2 to, float seconds) {
    const auto move = [&rect, from = rect.anchoredPosition, to](float share) {
        rect.anchoredPosition = from + (to - from) * share;
    };
    return Engine::Tween::Value(
        rect, [] { return 0.0f; }, move, 1, seconds);
}

}  // namespace Casino::Kit
