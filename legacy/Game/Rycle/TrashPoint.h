#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class Trash;

enum class TrashCreatStatus : int { empty, full };

/// A place where people drop things.
class TrashPoint : public Engine::Component {
public:
    TrashCreatStatus Status() const { return trash ? TrashCreatStatus::full : TrashCreatStatus::empty; }
    /// Something lies here until it is picked up, or gone in any other way.
    void Fill(const Engine::Template& kind);

private:
    Engine::Ref<Trash> trash;
};

}  // namespace Hollwick
