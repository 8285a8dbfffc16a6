#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Trekmont::WieldableSystem {

/// A round that can be seen on a firearm: loaded, or spent. Either look may be none.
class FPFirearmCartridge : public Engine::Component {
public:
    Engine::Ref<Engine::MeshRenderer> m_RendererToDisable;  // loaded
    Engine::Ref<Engine::MeshRenderer> m_RendererToEnable;   // spent

    /// True: loaded.
    void ChangeState(bool enable) const;
};

}  // namespace Trekmont::WieldableSystem
