/*
 * Copies the picture on the calling thread, so later changes to it don't reach the PNG being
 * encoded.
 */
#include "engine/render/EncodeAside.h"

#include "engine/render/Texture.h"

namespace Engine {

std::shared_future<std::vector<std::uint8_t>> EncodePngAside(const Texture& picture) {
    return std::async(std::launch::async,
                      [copy = picture.Copy(0, 0, picture.Width(), picture.Height())] { return copy->EncodePng(); })
        .share();
}

}  // namespace Engine
