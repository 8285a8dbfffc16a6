/*
 * Draws a camera's view into an off-screen target, reads it back as a texture, and turns textures
 * into files or Base64 text. A picture to be saved is encoded first, then gets a free name, and
 * its bytes go to a background writer. The render target and the writer are static, so successive
 * calls share them.
 */
#include "legacy/Utility/ScreenShotUtility.h"

#include <string>

#include "engine/core/Log.h"
#include "engine/render/RenderTexture.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/Base64.h"
#include "engine/ui/Rect.h"
#include "framework/SaveSystem/BackgroundWriter.h"

namespace Velmora {
namespace {

using Engine::Files;
using Engine::Texture;

/// The first free number: the player may have deleted some files of earlier days.
Files::Path uniqueFilename(const Texture& texture, const std::string& ending) {
    // The size is part of the name, so each size is numbered separately: screen_512x512_0.jpg,
    // then screen_512x512_1.jpg.
    const auto start = "screen_" + std::to_string(texture.Width()) + "x" + std::to_string(texture.Height()) + "_";
    std::error_code ignored;
    for (int number = 0;; ++number) {
        auto file = ScreenShotUtility::Folder() / (start + std::to_string(number) + ending);
        // With an error code, exists() reports false instead of throwing, so a folder that isn't
        // there yet gives number 0.
        if (!std::filesystem::exists(file, ignored)) return file;
    }
}

/// For old picture viewers: red, green and blue, without alpha.
Engine::Bytes EncodePpm(const Texture& texture) {
    const auto head = "P6\n" + std::to_string(texture.Width()) + " " + std::to_string(texture.Height()) + "\n255\n";
    Engine::Bytes bytes(head.begin(), head.end());
    const auto& pixels = texture.Pixels();
    // Four bytes in, three out: 8 bytes of pixels give 6. The bound skips an incomplete pixel at
    // the end.
    for (std::size_t i = 0; i + 3 < pixels.size(); i += 4)
        bytes.insert(bytes.end(), {pixels[i], pixels[i + 1], pixels[i + 2]});
    return bytes;
}

}  // namespace

std::shared_ptr<Texture> ScreenShotUtility::TakeScreenShot(const Engine::Camera& camera,
                                                           Engine::SceneObject* hideGameObject) {
    // An object that was already inactive is left alone, or the last step would switch it on.
    const bool hides = hideGameObject && hideGameObject->ActiveSelf();
    if (hides) hideGameObject->SetActive(false);
    static std::unique_ptr<Engine::RenderTexture> renderTexture;
    if (!renderTexture) renderTexture = std::make_unique<Engine::RenderTexture>(captureWidth, captureHeight);
    Engine::Renderer::Draw(camera, *renderTexture);
    auto photo = ConvertRenderTextureToTexture2D(*renderTexture);
    // Released only after the pixels have been read from it; the next photograph then creates a
    // new one.
    if (!optimizeForManyScreenshots) renderTexture = nullptr;
    if (hides) hideGameObject->SetActive(true);
    return photo;
}

std::shared_ptr<Texture> ScreenShotUtility::ConvertRenderTextureToTexture2D(
    const Engine::RenderTexture& renderTexture) {
    return Engine::Renderer::Read(renderTexture);
}

std::shared_ptr<Texture> ScreenShotUtility::SpriteToTexture2D(const Texture* sprite, const Engine::Area& rect) {
    using Engine::RoundToInt;
    if (!sprite) {
        Engine::Log::Error("there is no sprite to make a picture of");
        return nullptr;
    }
    const auto size = rect.Size();
    // Corner and size are rounded separately: a corner at 10.4 with a width of 20.6 becomes 10 and
    // 21.
    return sprite->Copy(RoundToInt(rect.min.x), RoundToInt(rect.min.y), RoundToInt(size.x), RoundToInt(size.y));
}

std::string ScreenShotUtility::ConvertTextureToBase64(const Texture& texture2d) {
    return Engine::ToBase64(texture2d.EncodeJpeg());
}

std::shared_ptr<Texture> ScreenShotUtility::ConvertBase64ToTexture(const std::string& base64string) {
    const auto file = Engine::FromBase64(base64string);
    return file ? Texture::Decode(*file, "a saved picture") : nullptr;
}

Files::Path ScreenShotUtility::Folder() { return Files::UserData() / "screenshots"; }

Files::Path ScreenShotUtility::SaveTextureToFile(const Texture& texture, Format format) {
    // It has to outlive the call, so that the next one can wait for its unfinished file.
    static Trekmont::BackgroundWriter writer;
    writer.Finish();  // the last file must exist before the next name is chosen
    // The bytes are complete before they are moved to the writer, so the texture needn't live
    // until the file is written.
    const auto write = [&texture](const char* ending, Engine::Bytes bytes) {
        auto file = uniqueFilename(texture, ending);
        writer.Write(file, std::move(bytes));
        return file;
    };
    switch (format) {
        // These bytes get no header; only the file's name tells the width and height.
        case Format::RAW: return write(".raw", texture.Pixels());
        case Format::PNG: return write(".png", texture.EncodePng());
        case Format::PPM: return write(".ppm", EncodePpm(texture));
        default: return write(".jpg", texture.EncodeJpeg());
    }
}

}  // namespace Velmora
