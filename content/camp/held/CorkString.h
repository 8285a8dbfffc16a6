#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Ties a cork to the muzzle, where this one's end is: as long as the cork is out, and unseen while it is in.
class CorkString : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> m_Cork;

    void OnLateFrame() override;
};

}  // namespace Velmora
