#pragma once

#include "legacy/Game/CityAI/WalkPath.h"

namespace Hollwick {

/// A pavement. People pass each other, step aside for the player, and stay when he talks to them.
class PeopleWalkPath : public WalkPath {
public:
    float halfWidth = 0.45f;  // of the pavement that they use

    void Show(bool value) override;
    void GoHome() override;

protected:
    void Prepare(Traveller& traveller) override;
    bool IsHeld(const Traveller& traveller) const override;
    float WantedSpeed(std::size_t index) override;
    void Moved(Traveller& traveller, float metres) override;

private:
    /// Who is in a talk now goes home after it, or doesn't.
    void Tell(bool isNight);
    /// Round a car that stands in his way, out of the way of one that comes, and back onto the pavement. How much of
    /// his pace is left.
    float PassCars(Traveller& traveller) const;
    static void ClearView(const Engine::SceneObject& walker);
};

}  // namespace Hollwick
