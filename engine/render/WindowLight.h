#pragma once

#include <vector>

#include "engine/render/Gpu.h"
#include "engine/render/RoomLight.h"

namespace Engine {

/// Pictures of walls with windows, bright where the sun comes through. Rooms with equal walls share one.
class WindowLight {
public:
    using Panes = std::vector<RoomLight::Pane>;
    struct Wall {
        Panes panes;
        Vec4 toPicture{0};  // from metres on the wall: factors, then offsets
    };

    WindowLight();
    /// The number of its picture, which is drawn when it is new.
    int Find(const Panes& panes);
    const Wall& Shown(int picture) const { return walls[picture]; }
    void Bind() const;

private:
    static constexpr int Most = 8;
    void Draw(int number);

    Wall walls[Most];
    int drawn = 0;
    GpuTexture pictures;
};

}  // namespace Engine
