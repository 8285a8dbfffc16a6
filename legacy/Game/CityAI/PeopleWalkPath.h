#pragma once

#include "legacy/Game/CityAI/WalkPath.h"

namespace Hollwick {

/// A pavement. People keep to the right, step aside for the player, and stay when he talks to them.
class PeopleWalkPath : public WalkPath {
public:
    float left = -0.9f, right = 0.9f;  // as far aside they step round something: there are walls, or the road

    void Show(bool value) override;
    void GoHome() override;

protected:
    void Prepare(Traveller& traveller) override;
    bool IsHeld(const Traveller& traveller) const override;
    float WantedSpeed(std::size_t index) override;
    void Moved(Traveller& traveller, float metres) override;

private:
    /// Metres to the right, past those who come. Who is faster walks nearer to the middle, and overtakes the others.
    static float Lane(const Traveller& traveller);
    /// Now and then: a hundred people can't do it in every frame.
    static void LookAhead(Traveller& traveller);
    /// Round boards, machines, and furniture that somebody has left on the pavement. How much of his pace is left.
    float PassThing(Traveller& traveller) const;
    /// Who is in a talk now goes home after it, or doesn't.
    void Tell(bool isNight);
    /// Round a car that stands in his way, out of the way of one that comes, and back onto the pavement. How much of
    /// his pace is left.
    float PassCars(Traveller& traveller) const;
    static void ClearView(const Engine::SceneObject& walker);
};

}  // namespace Hollwick
