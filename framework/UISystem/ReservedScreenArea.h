#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"
#include "engine/ui/Rect.h"

namespace Trekmont::UISystem {

/// A panel that takes up room on the screen while it is shown. Whatever floats over the view asks here for a free
/// place, without knowing any of the panels.
class ReservedScreenArea : public Engine::Component {
public:
    /// Floating things only make room for what ranks before them, or two would push each other about.
    enum class Rank { Fixed, Floating, Last };
    Rank rank = Rank::Fixed;
    float legibleFrom = 1000;  // metres, on a board in the world: from further away nobody reads it

    /// Where the middle of something of that size can go: as near to `wanted` as the panels before it and the screen's
    /// edges leave room, but not outside `within`. All in pixels. None when there is no room.
    static std::optional<Engine::Vec2> NearestFree(Engine::Vec2 wanted, Engine::Vec2 size, Rank rank = Rank::Floating,
                                                   const Engine::Area& within = {Engine::Vec2(0), Engine::Vec2(1e6f)});

    void OnEnable() override;
    void OnDisable() override;

private:
    float Shown() const;
};

}  // namespace Trekmont::UISystem
