#pragma once

#include <map>
#include <memory>

#include "engine/render/Gpu.h"

namespace Engine {

class Texture;

/// Textures on the graphics chip, sent again when their pixels change and dropped with the last holder.
class TextureCache {
public:
    /// 0 stands for none.
    GLuint Of(const std::shared_ptr<const Texture>& texture);
    void DropUnused();

private:
    struct Entry {
        std::weak_ptr<const Texture> texture;
        unsigned version = 0;
        int limit = 0;
        GpuTexture picture;
    };
    std::map<int, Entry> entries;  // by the texture's InstanceId
};

}  // namespace Engine
