#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Trekmont {

/// People walk on through a player who stands still. While his eyes are inside somebody's head, that person isn't
/// drawn: otherwise the inside of a face would fill the picture.
class HidesWhenCameraInside : public Engine::Component {
public:
    void OnLateFrame() override;

private:
    std::vector<Engine::Ref<Engine::MeshRenderer>> unseen;
};

}  // namespace Trekmont
