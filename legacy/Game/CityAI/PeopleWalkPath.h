#pragma once

#include <optional>

#include "legacy/Game/CityAI/WalkPath.h"

namespace Hollwick {

/// A pavement. People keep to the right, walk round whatever is in their way, and stop when the player talks to them.
class PeopleWalkPath : public WalkPath {
public:
    float left = -0.9f, right = 0.9f;  // how far aside they may step: beyond are walls, or the road

    void Show(bool value) override;
    void GoHome() override;

protected:
    void Prepare(Traveller& traveller) override;
    bool IsHeld(const Traveller& traveller) const override;
    float WantedSpeed(std::size_t index) override;
    void Moved(Traveller& traveller, float metres, float sideways) override;

private:
    struct Obstacle;

    /// Metres to the right, past oncoming people. Faster walkers keep nearer to the middle, and overtake the others.
    static float Lane(const Traveller& traveller);
    /// Only now and then: a hundred people can't do it in every frame.
    void LookAhead(Traveller& traveller) const;
    /// Past the player's cars, and wherever things block the straight way.
    void PlanDetour(Traveller& traveller) const;
    /// Whether he lets oncoming people go first where only one can pass: from and to.
    bool WaitsBefore(Traveller& traveller, std::optional<Engine::Vec2> narrow,
                     const std::vector<Obstacle>& people) const;
    /// The pace at which he goes on near a car that is being driven: he waits if he comes to it, and hurries out of its
    /// way, on or back. Otherwise the driver would never get out, as there is always somebody passing.
    static float LetDriverOut(Traveller& traveller, float pace);
    /// Moves him to the side as well. Returns how fast he goes on meanwhile.
    static float Approach(Traveller& traveller);
    /// Things on the pavement, oncoming people, and slower ones ahead of him.
    std::vector<Obstacle> Obstacles(const Traveller& traveller) const;
    void AddBodies(const Traveller& traveller, float far, std::vector<Obstacle>& found) const;
    /// Whether he lets an oncoming person go first who is nearer to a place where only one can pass. He doesn't wait
    /// for ever.
    static bool LetsPass(const Traveller& traveller, const std::vector<Obstacle>& obstacles);
    /// The nearest place across the pavement where he gets past them all; none when they leave no room.
    std::optional<float> FreePlace(const Traveller& traveller, const std::vector<Obstacle>& obstacles) const;
    /// Where he walks on. None when nobody can pass for now.
    std::optional<float> ChoosePlace(Traveller& traveller, const std::vector<Obstacle>& obstacles) const;
    /// Slow enough to run into none of them.
    static float SpeedAmong(const Traveller& traveller, const std::vector<Obstacle>& obstacles, bool hasPlace);
    /// Somebody in a conversation goes home after it, or stays out.
    void Tell(bool isNight);
};

}  // namespace Hollwick
