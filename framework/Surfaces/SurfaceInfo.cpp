#include "framework/Surfaces/SurfaceInfo.h"

#include <algorithm>

#include "engine/render/Material.h"

namespace Trekmont::Surfaces {

bool SurfaceInfo::HasMaterial(const Engine::Material& material) const {
    return std::ranges::any_of(RegisteredMaterials, [&](const auto& own) { return own.get() == &material; });
}

}  // namespace Trekmont::Surfaces
