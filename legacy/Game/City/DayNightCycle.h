#pragma once

#include <array>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/core/Event.h"
#include "engine/core/Static.h"
#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Hollwick {

enum class Darkness { None, Evening, Night };

/// Sun, sky and haze as the town's clock goes on.
class DayNightCycle : public Engine::Component {
public:
    /// Colours of light are linear.
    struct Hour {
        float at;
        bool isMoon;  // else the sun
        Engine::Vec3 toSun, sun;
        Engine::Vec3 skyUp, skyDown, window, occlusionTint;
        Engine::Vec3 indoors;  // when lamps are on in the rooms
        float rim;
        Engine::Vec3 fog;
        float fogDensity;
        std::array<Engine::Colour, 4> sky;     // from the horizon up
        std::array<Engine::Colour, 2> clouds;  // their tops and bellies
    };
    std::vector<Hour> hours;  // sorted; the first also holds before it, the last after it
    float dawn = 5.5f, morning = 6.5f, evening = 18.5f, night = 20.5f;

    Engine::Ref<Engine::MeshRenderer> sky, clouds;
    Engine::Ref<Engine::SceneObject> stars;

    /// How dark it is now; lamps are told of each change.
    static Darkness CurrentDarkness() { return darkness; }
    inline static Engine::StaticEvent<Darkness> OnDarknessChanged;

    void OnEnable() override { Show(Clock()); }
    void OnFrame() override;
    void OnDestroy() override { darkness = Darkness::None; }

private:
    /// In hours, from the town's clock.
    static float Clock();
    void Show(float hour);
    void Light(const Hour& from, const Hour& to, float share) const;
    void SetDarkness(Darkness value);

    inline static Engine::Static<Darkness> darkness;
    float shown = -1;
};

}  // namespace Hollwick
