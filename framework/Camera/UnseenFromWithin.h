#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Trekmont {

/// People go on through a player who stands still. For the moment in which his eyes are in somebody's head, nothing is
/// seen of him: else the picture would be full of the inside of a face.
class UnseenFromWithin : public Engine::Component {
public:
    void OnLateFrame() override;

private:
    std::vector<Engine::Ref<Engine::MeshRenderer>> unseen;
};

}  // namespace Trekmont
