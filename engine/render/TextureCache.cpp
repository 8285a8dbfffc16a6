/*
 * Keeps one graphics picture per texture and renews it when the texture's version or the quality's
 * texture limit has changed. Textures from files are shrunk before they are sent, and their pixels
 * are let go afterwards; others keep their full size, and after a change only the changed part is
 * sent again. The cache refers to textures weakly, so the pictures of those that are gone remain
 * until DropUnused is called.
 */
#include "engine/render/TextureCache.h"

#include <algorithm>
#include <bit>

#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"

namespace Engine {
namespace {

void SendAll(const Texture& texture) {
    glTexImage2D(GL_TEXTURE_2D, 0, GL_SRGB8_ALPHA8, texture.Width(), texture.Height(), 0, GL_RGBA, GL_UNSIGNED_BYTE,
                 texture.Pixels().data());
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
}

void SendPart(const Texture& texture, const PixelArea& part) {
    // The rows of the part lie a whole picture's width apart. It is set back to 0, or later
    // uploads would be read with this width.
    glPixelStorei(GL_UNPACK_ROW_LENGTH, texture.Width());
    glTexSubImage2D(GL_TEXTURE_2D, 0, part.left, part.top, part.Width(), part.Height(), GL_RGBA, GL_UNSIGNED_BYTE,
                    &texture.Pixels()[std::size_t{4} * (part.top * texture.Width() + part.left)]);
    glPixelStorei(GL_UNPACK_ROW_LENGTH, 0);
}

/// From the whole picture down; the `limit` largest are left out when it is drawn.
void GenerateMipmaps(const Texture& texture, int limit) {
    const int levels = std::bit_width(static_cast<unsigned>(std::max(texture.Width(), texture.Height())));
    // Levels are made from the base level down, and an earlier call may have moved it. A 256 x 256
    // picture has 9 levels, so a limit of 12 shows the last one, a single pixel.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_BASE_LEVEL, 0);
    glGenerateMipmap(GL_TEXTURE_2D);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_BASE_LEVEL, std::clamp(limit, 0, levels - 1));
}

/// For what never changes: sizes that aren't drawn take no room.
GpuTexture Finished(const std::shared_ptr<const Texture>& texture, int limit) {
    auto sent = texture;
    // With a limit of 2, a side of 1024 is sent as 256.
    for (; limit > 0 && std::max(sent->Width(), sent->Height()) > 1; --limit) sent = sent->Half();
    GpuTexture picture(MakeName(glGenTextures));
    BindTexture(ImageUnit, picture);
    SendAll(*sent);
    GenerateMipmaps(*sent, 0);
    return picture;
}

}  // namespace

GLuint TextureCache::Of(const std::shared_ptr<const Texture>& texture) {
    if (!texture) return 0;
    auto& entry = entries[texture->InstanceId()];
    const int limit = Renderer::Quality().textureLimit;
    if (entry.picture && entry.version == texture->Version() && entry.limit == limit) return entry.picture;
    if (texture->IsFromFile()) {
        entry.picture = Finished(texture, limit);
        texture->ReleasePixels();
    } else {
        // A new limit alone sends no pixels here.
        const bool isNew = !entry.picture;
        if (isNew) entry.picture = GpuTexture(MakeName(glGenTextures));
        BindTexture(ImageUnit, entry.picture);
        if (isNew) SendAll(*texture);
        else if (entry.version != texture->Version()) SendPart(*texture, texture->ChangedSince(entry.version));
        GenerateMipmaps(*texture, limit);
    }
    entry.texture = texture;
    entry.version = texture->Version();
    entry.limit = limit;
    return entry.picture;
}

void TextureCache::DropUnused() {
    std::erase_if(entries, [](const auto& held) { return held.second.texture.expired(); });
}

}  // namespace Engine
