#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick {

enum class TrashCreatStatus : int { empty, full };

/// A place where people drop things.
class TrashPoint : public Engine::Component {
public:
    TrashCreatStatus Status() const { return statusTrash; }
    /// Something lies here until it is picked up.
    void Fill(const Engine::Template& kind);

private:
    TrashCreatStatus statusTrash = TrashCreatStatus::empty;
};

}  // namespace Hollwick
