/*
 * Hands the base class the renderers in its own list, which must be filled before setup.
 */
#include "framework/Interaction/MaterialChangerExtended.h"

namespace Trekmont {

MaterialChanger::Renderers MaterialChangerExtended::GetAllRenderers() const {
    Renderers all;
    for (const auto& renderer : m_Renderers) {
        if (renderer) all.push_back(renderer.Get());
    }
    return all;
}

}  // namespace Trekmont
