#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class Trash;

enum class TrashCreatStatus : int { empty, full };

/// A place where rubbish can appear.
class TrashPoint : public Engine::Component {
public:
    TrashCreatStatus Status() const { return trash ? TrashCreatStatus::full : TrashCreatStatus::empty; }
    /// Taken until the rubbish is picked up, or otherwise removed.
    void Fill(const Engine::Template& kind);

private:
    Engine::Ref<Trash> trash;
};

}  // namespace Hollwick
