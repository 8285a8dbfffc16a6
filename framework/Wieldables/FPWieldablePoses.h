#pragma once

#include <string>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Trekmont::WieldableSystem {

/// Moves what is held, or a part of it, through a few poses whenever one of its events is heard: it comes up at
/// "On Equip", a magazine drops at "On Reload".
class FPWieldablePoses : public Engine::Component {
public:
    /// Relative to how the part rests in its parent, in metres and degrees.
    struct Pose {
        float Time = 0;  // seconds; a first pose at 0 is taken at once, others are reached from wherever it is
        Engine::Vec3 Position{0};
        Engine::Vec3 Rotation{0};
    };
    struct Move {
        std::string Event;
        std::vector<Pose> Poses;                // it stays in the last
        Engine::Ref<Engine::SceneObject> Part;  // none: the component's own object
    };
    std::vector<Move> m_Moves;

    void OnWake() override;
    void OnFrame() override;

private:
    /// One for each part that moves.
    struct Track {
        Engine::Ref<Engine::SceneObject> part;
        Engine::Vec3 restPosition;
        Engine::Quat restRotation;
        Pose now;
        std::vector<Pose> way;  // none: at rest
        float time = 0;
        float speed = 1;

        void Start(const std::vector<Pose>& poses, float newSpeed);
        void Advance(float seconds);
        void Show() const;
    };
    Track& TrackOf(Engine::SceneObject& part);

    std::vector<Track> tracks;
    float holsterSpeed = 1;
};

}  // namespace Trekmont::WieldableSystem
