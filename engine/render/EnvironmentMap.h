#pragma once

#include <memory>

#include "engine/render/Gpu.h"
#include "engine/render/ReflectionProbe.h"

namespace Engine {

/// What smooth surfaces reflect, as the graphics chip reads it.
class EnvironmentMap {
public:
    EnvironmentMap();
    /// Shows what the nearest probe sees.
    void Show(Vec3 eye);
    void Bind() const;

private:
    GpuTexture picture;
    std::shared_ptr<const ReflectionProbe::Picture> shown;
};

}  // namespace Engine
