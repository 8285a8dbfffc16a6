#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Hollwick {

class RadarPicture;

/// Leads the player through the town while he walks: a round piece of the map that turns with him, and a sign that
/// hangs over his goal.
class NavigationSystemCanvasController : public Engine::Component {
public:
    Engine::Ref<RadarPicture> radar;
    Engine::Ref<Engine::SceneObject> goalPin;  // within the radar, from its middle
    Engine::Ref<Engine::SceneObject> indicatorPanel;
    Engine::Ref<Engine::Label> goalName, goalDistance;
    float reach = 26;  // metres from the middle of the radar to its rim

    void OnLateFrame() override;

private:
    void TurnRadar() const;
    void ShowGoal();
    /// High over the goal, or at the edge of the screen on whose side it is.
    static Engine::Vec2 SignPlace(Engine::Vec3 goal, bool isRight);

    Engine::Vec3 place{0};  // the player's, and whither he looks
    float heading = 0;
    int shownMetres = -1;
};

}  // namespace Hollwick
