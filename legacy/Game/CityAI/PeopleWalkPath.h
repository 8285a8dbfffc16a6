#pragma once

#include <optional>

#include "legacy/Game/CityAI/WalkPath.h"

namespace Hollwick {

/// A pavement. People keep to the right, walk round whatever is in their way, and stay when the player talks to them.
class PeopleWalkPath : public WalkPath {
public:
    float left = -0.9f, right = 0.9f;  // as far aside they step round something: there are walls, or the road

    void Show(bool value) override;
    void GoHome() override;

protected:
    void Prepare(Traveller& traveller) override;
    bool IsHeld(const Traveller& traveller) const override;
    float WantedSpeed(std::size_t index) override;
    void Moved(Traveller& traveller, float metres, float sideways) override;

private:
    struct Obstacle;

    /// Metres to the right, past those who come. Who is faster walks nearer to the middle, and overtakes the others.
    static float Lane(const Traveller& traveller);
    /// Now and then: a hundred people can't do it in every frame.
    void LookAhead(Traveller& traveller) const;
    /// Past the player's cars, and where what stands there leaves no straight way.
    void PlanDetour(Traveller& traveller) const;
    /// Where only one can pass, from there to there: whether he lets whom he meets go first.
    bool WaitsBefore(Traveller& traveller, std::optional<Engine::Vec2> narrow,
                     const std::vector<Obstacle>& people) const;
    /// Who comes to a car that is being driven waits, and who is in its way hurries out of it, on or back. Else the
    /// driver would never get out: there is always somebody who passes. The pace that he keeps.
    static float LetDriverOut(Traveller& traveller, float pace);
    /// Goes to the side, too. How fast he goes on meanwhile.
    static float Approach(Traveller& traveller);
    /// Whatever stands on the pavement, who comes the other way, and who goes his way but slower.
    std::vector<Obstacle> Obstacles(const Traveller& traveller) const;
    void AddBodies(const Traveller& traveller, float far, std::vector<Obstacle>& found) const;
    /// Where only one can pass: whether he lets whom he meets go first, who is nearer to that place. He doesn't wait
    /// for ever.
    static bool LetsPass(const Traveller& traveller, const std::vector<Obstacle>& obstacles);
    /// The nearest place across the pavement where he gets past them all; none when they leave no room.
    std::optional<float> FreePlace(const Traveller& traveller, const std::vector<Obstacle>& obstacles) const;
    /// Where he walks on. None when nobody can pass for now.
    std::optional<float> ChoosePlace(Traveller& traveller, const std::vector<Obstacle>& obstacles) const;
    /// So that he runs into none of them.
    static float SpeedAmong(const Traveller& traveller, const std::vector<Obstacle>& obstacles, bool hasPlace);
    /// Who is in a talk now goes home after it, or doesn't.
    void Tell(bool isNight);
};

}  // namespace Hollwick
