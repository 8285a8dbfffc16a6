#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Hollwick {

class Bug;

/// A nest of bugs. Spraying it kills the bugs that are hit, and the others one by one. Its object has a trigger by
/// which the spray finds it.
class BugHouseDirty : public Engine::Component {
public:
    std::vector<Engine::Vec3> bugsPoint;  // the bugs walk between these
    std::vector<Engine::Ref<Bug>> bugs;
    float timerBound = 0.45f;   // seconds of spraying for each of the others
    Engine::Event<> OnCleared;  // a moment after the last one is dead

    Engine::Vec3 GetRandomUnusedMovePoint() const;
    void Spray(Engine::Vec3 point, float seconds);
    /// Shows the nest with all its bugs, or hides it.
    void Show(bool isThere);
    /// The nest near that place, if there is one.
    static BugHouseDirty* At(Engine::Vec3 point);

private:
    void Kill(Bug& bug);
    /// Removes the nest after a moment.
    void ClearParent();
    /// The last one alive; none when all are dead.
    Bug* SelectedBug() const;

    float timer = 0;
    std::size_t deaCount = 0;  // number of dead bugs
};

}  // namespace Hollwick
