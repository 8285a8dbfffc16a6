#pragma once

#include "engine/scene/SceneObject.h"
#include "framework/UISystem/WheelUI.h"

namespace Engine {
class Graphic;
}
namespace Trekmont::UISystem {
class KeyboardUI_Template;
}

namespace Velmora {

/// What a wheel of choices is drawn from: a dark circle over the dimmed view, white where the player points.
class WheelParts {
public:
    static constexpr float Size = 600, Hole = 240;

    template <class Wheel>
    struct Made {
        Wheel& wheel;
        Engine::SceneObject& circle;
    };
    /// `hud` is hidden while the wheel is open.
    template <class Wheel>
    static Made<Wheel> Add(Engine::SceneObject& screen, Engine::SceneObject& hud) {
        auto& circle = AddPage(screen);
        auto& wheel = circle.Parent()->Add<Wheel>();
        Finish(wheel, hud);
        return {wheel, circle};
    }
    /// Held or tapped, it opens the wheel.
    static void OpenWith(Trekmont::UISystem::KeyboardUI_Template& key, Trekmont::UISystem::WheelUI& wheel);

    /// The ground of one choice, the mark on that of the present one, and a place for what it shows.
    struct Slot {
        Engine::Graphic& ground;
        Engine::Graphic& held;
        Engine::SceneObject& object;
    };
    static Slot AddSlot(Engine::SceneObject& circle, int index, int count);
    static Engine::SceneObject& AddMiddle(Engine::SceneObject& circle);
    /// Turn it to point from the middle to where the player points.
    static Engine::SceneObject& AddArrow(Engine::SceneObject& middle, float size);

private:
    static Engine::SceneObject& AddPage(Engine::SceneObject& screen);
    static void Finish(Trekmont::UISystem::WheelUI& wheel, Engine::SceneObject& hud);
};

}  // namespace Velmora
