#include "legacy/Utility/ScreenShotUtility.h"

#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/Base64.h"
#include "engine/storage/Value.h"
#include "framework/SaveSystem/BackgroundWriter.h"

namespace Velmora {
namespace {

using Engine::Files;
using Engine::Texture;

/// Red, green and blue of each pixel behind the header.
Engine::Bytes WithoutAlpha(const Texture& texture, std::string_view header = {}) {
    Engine::Bytes bytes(header.begin(), header.end());
    const auto& pixels = texture.Pixels();
    bytes.reserve(bytes.size() + pixels.size() / 4 * 3);
    for (std::size_t i = 0; i < pixels.size(); i += 4) {
        bytes.insert(bytes.end(), {pixels[i], pixels[i + 1], pixels[i + 2]});
    }
    return bytes;
}

struct Encoded {
    const char* ending;
    Engine::Bytes bytes;
};

Encoded Encode(const Texture& texture) {
    using enum ScreenShotUtility::Format;
    switch (ScreenShotUtility::format) {
        case RAW: return {"raw", WithoutAlpha(texture)};
        case PNG: return {"png", texture.EncodePng()};
        case PPM:
            return {"ppm", WithoutAlpha(texture, "P6\n" + std::to_string(texture.Width()) + " " +
                                                     std::to_string(texture.Height()) + "\n255\n")};
        case JPG: break;
    }
    return {"jpg", texture.EncodeJpeg()};
}

/// Also beside files of earlier days, of which the player may have deleted some.
Files::Path FreeName(const Texture& texture, const char* ending) {
    const auto start = "screen_" + std::to_string(texture.Width()) + "x" + std::to_string(texture.Height()) + "_";
    std::error_code ignored;
    for (int number = 0;; ++number) {
        auto file = ScreenShotUtility::Folder() / (start + std::to_string(number) + "." + ending);
        if (!std::filesystem::exists(file, ignored)) return file;
    }
}

}  // namespace

std::shared_ptr<Texture> ScreenShotUtility::TakeScreenShot(const Engine::Camera& camera,
                                                           Engine::SceneObject* hideGameObject) {
    const bool hides = hideGameObject && hideGameObject->ActiveSelf();
    if (hides) hideGameObject->SetActive(false);
    auto photo = Engine::Renderer::Photograph(camera, captureWidth, captureHeight);
    if (hides) hideGameObject->SetActive(true);
    return photo;
}

std::string ScreenShotUtility::ConvertTextureToBase64(const Texture& texture) {
    return Engine::ToBase64(texture.EncodeJpeg());
}

std::shared_ptr<Texture> ScreenShotUtility::ConvertBase64ToTexture(std::string_view base64string) {
    const auto file = Engine::FromBase64(base64string);
    return file ? Texture::Decode(*file, "a photograph") : nullptr;
}

Files::Path ScreenShotUtility::Folder() { return Files::UserData() / "screenshots"; }

Files::Path ScreenShotUtility::SaveTextureToFile(const Texture& texture) {
    static Trekmont::BackgroundWriter writer;
    writer.Finish();  // the one before has its name by then
    auto [ending, bytes] = Encode(texture);
    auto file = FreeName(texture, ending);
    writer.Write(file, std::move(bytes));
    return file;
}

}  // namespace Velmora
