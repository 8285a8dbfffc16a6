#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Trekmont {

/// Makes somebody who stands about step aside when the player walks into him, and come back when there is room again.
class StepsAside : public Engine::Component {
public:
    void OnFrame() override;
    void OnDisable() override;

protected:
    /// Where the player wants to go, and who is in his way there.
    struct PlayersWay {
        Engine::Vec3 from{0};
        Engine::Quat heading = Engine::NoRotation;
        float beside = 0, before = 0;  // how near he must be to be in the way
        float patience = 0;            // seconds for which he is held up before anybody moves
    };
    /// None while he stands.
    virtual std::optional<PlayersWay> FindPlayersWay() const;
    virtual bool MayComeBackTo(Engine::Vec3 place) const;

private:
    /// Out of the player's way, on the side where there is room.
    Engine::Vec3 WayOut();

    std::optional<Engine::Vec3> place;  // that he has left
    float side = 0;                     // of the player's way on which he steps aside, 1 for its right
    float hindered = 0;                 // seconds for which he has been in that way
};

}  // namespace Trekmont
