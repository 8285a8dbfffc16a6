#pragma once

#include "framework/Interaction/MaterialChanger.h"

namespace Trekmont {

/// Changes the parts that are named, wherever they are, and no others.
class MaterialChangerExtended : public MaterialChanger {
public:
    std::vector<Engine::Ref<Engine::MeshRenderer>> m_Renderers;

protected:
    Renderers GetAllRenderers() const override;
};

}  // namespace Trekmont
