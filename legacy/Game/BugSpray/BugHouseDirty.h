#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Hollwick {

class Bug;

/// A nest of bugs. The spray gets those that it hits, and one after the other of the rest. Its object has a trigger for
/// the spray to find it by.
class BugHouseDirty : public Engine::Component {
public:
    std::vector<Engine::Vec3> bugsPoint;  // between which they walk
    std::vector<Engine::Ref<Bug>> bugs;
    float timerBound = 0.45f;   // seconds from one to the next
    Engine::Event<> OnCleared;  // a moment after the last one is dead

    Engine::Vec3 GetRandomUnusedMovePoint() const;
    void Spray(Engine::Vec3 point, float seconds);
    /// With all its bugs, or gone.
    void Show(bool isThere);
    /// None where that place is far from any.
    static BugHouseDirty* At(Engine::Vec3 point);

private:
    void Kill(Bug& bug);
    /// A moment later the nest is gone.
    void ClearParent();
    /// The last one alive; none when all are dead.
    Bug* SelectedBug() const;

    float timer = 0;
    std::size_t deaCount = 0;  // of its bugs
};

}  // namespace Hollwick
