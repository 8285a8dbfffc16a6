#pragma once

namespace Trekmont {

/// How a scene comes to life once every object has its saved state back: step by step, a frame apart, so that each can
/// rely on all that the one before it did. Until the last one is over, the player can do nothing. Before the first, the
/// profile and the catalogue were loaded, then all other objects, in any order.
enum class LoadStep {
    Objects,  // everything stands in its place, and what doesn't belong there is gone
    Goods,    // what lies, stands or hangs on something else has found it
    People,   // the player and his staff hold what they held
};

/// Resumes in the step by which everything that it needs is there. A new game takes the same steps.
class IResumable {
public:
    virtual ~IResumable() = default;
    virtual void Resume(LoadStep step) = 0;
};

}  // namespace Trekmont
