#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "legacy/Game/CityAI/Traveller.h"

namespace Engine {
class Template;
}

namespace Hollwick {

/// A closed route through the town, and those who follow it. They need no navigation, so there can be a hundred.
class WalkPath : public Engine::Component {
public:
    std::vector<Engine::Vec3> points;  // once round; the last one leads back to the first
    std::vector<Engine::Ref<const Engine::Template>> walkers;
    int count = 0;

    /// Starts everybody anew, each at a place of his own.
    void Spawn();
    /// Keeps the same people, at other places.
    void Scatter();
    void Clear();
    /// Brings the people out, or removes them from view.
    virtual void Show(bool value);
    /// People in sight go on until the player can't see them any more.
    virtual void GoHome() { areGoingHome = true; }
    const std::vector<Engine::Ref<Engine::SceneObject>>& Walkers() const { return shown; }

    void OnStart() override { Spawn(); }
    void OnFrame() override;

protected:
    /// Sorted along the way: the next one is ahead.
    std::vector<Traveller> travellers;

    virtual void Prepare(Traveller& traveller) = 0;
    /// Something else turns him for now, so he stays.
    virtual bool IsHeld(const Traveller& /*traveller*/) const { return false; }
    /// How fast he may go now.
    virtual float WantedSpeed(std::size_t index) = 0;
    /// Whether he may move from there to where he is now; if not, he stops dead.
    virtual bool MayCome(const Traveller& /*traveller*/, Engine::Vec3 /*from*/) const { return true; }
    /// Metres along the way, and to the right of it.
    virtual void Moved(Traveller& /*traveller*/, float /*metres*/, float /*sideways*/) {}
    static bool IsInSight(const Traveller& traveller);
    /// Metres from one to the other along the way; negative if the other is behind.
    float Between(const Traveller& one, const Traveller& other) const;
    /// Metres to the one ahead, from middle to middle.
    float GapAhead(std::size_t index) const;
    Engine::Vec3 PointAt(float metres) const;

private:
    void Measure();
    void Place(const Traveller& traveller) const;

    std::vector<Engine::Vec3> steps;  // the way at even distances
    float length = 0;
    std::vector<Engine::Ref<Engine::SceneObject>> shown;
    bool areGoingHome = false;
};

}  // namespace Hollwick
