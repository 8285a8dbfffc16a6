#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "legacy/Game/CityAI/Traveller.h"

namespace Engine {
class Template;
}

namespace Hollwick {

/// A closed way through the town, and those who follow it. They need no plan of the town, so there can be a hundred.
class WalkPath : public Engine::Component {
public:
    std::vector<Engine::Vec3> points;  // once round; the last one leads back to the first
    std::vector<Engine::Ref<const Engine::Template>> walkers;
    int count = 0;

    /// Lets everybody begin anew, each at a place of his own.
    void Spawn();
    /// The same ones, at other places.
    void Scatter();
    void Clear();
    /// Whether they are out now.
    virtual void Show(bool value);
    /// Whoever is in sight goes on until nobody sees him any more.
    virtual void GoHome() { areGoingHome = true; }
    const std::vector<Engine::Ref<Engine::SceneObject>>& Walkers() const { return shown; }

    void OnStart() override { Spawn(); }
    void OnFrame() override;

protected:
    /// In the order of the way: whoever comes next is ahead.
    std::vector<Traveller> travellers;

    virtual void Prepare(Traveller& traveller) = 0;
    /// Somebody else turns him meanwhile.
    virtual bool IsHeld(const Traveller& /*traveller*/) const { return false; }
    /// How fast he may go now.
    virtual float WantedSpeed(std::size_t index) = 0;
    /// Whether he may come from there to where he is now; else he stops dead.
    virtual bool MayCome(const Traveller& /*traveller*/, Engine::Vec3 /*from*/) const { return true; }
    /// Metres along the way, and to the right of it.
    virtual void Moved(Traveller& /*traveller*/, float /*metres*/, float /*sideways*/) {}
    static bool IsInSight(const Traveller& traveller);
    /// Metres from one to the other along the way; negative to who is behind.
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
