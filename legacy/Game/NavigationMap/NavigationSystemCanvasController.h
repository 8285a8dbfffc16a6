#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Hollwick {

class PlaceSign;
class RadarPicture;

/// Leads the player through the town while he walks: a round piece of the map that turns with him, and signs over his
/// destination and over the lawyer when he is waiting for an answer.
class NavigationSystemCanvasController : public Engine::Component {
public:
    Engine::Ref<RadarPicture> radar;
    Engine::Ref<Engine::SceneObject> goalPin;  // on the radar, relative to its middle
    Engine::Ref<PlaceSign> indicatorPanel, lawyerSign;
    float reach = 26;  // metres from the middle of the radar to its rim

    void OnLateFrame() override;

private:
    void TurnRadar() const;
    void ShowGoal() const;
    /// Whether a wall hides that place from the player.
    bool IsBehindWall(Engine::Vec3 there) const;
    void ShowLawyer() const;
    /// Relative to the player's view: to the right, and ahead.
    Engine::Vec3 WayTo(Engine::Vec3 there) const;

    Engine::Vec3 place{0};  // the player's position and direction
    float heading = 0;
};

}  // namespace Hollwick
