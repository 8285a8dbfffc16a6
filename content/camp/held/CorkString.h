#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// The string from the muzzle, where this object is, to the cork: invisible while the cork is in.
class CorkString : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> m_Cork;

    void OnLateFrame() override;
};

}  // namespace Velmora
