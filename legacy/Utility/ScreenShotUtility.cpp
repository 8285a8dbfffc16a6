#include "legacy/Utility/ScreenShotUtility.h"

#include <string>

#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/Base64.h"
#include "framework/SaveSystem/BackgroundWriter.h"

namespace Velmora {
namespace {

using Engine::Files;
using Engine::Texture;

/// Also beside files of earlier days, of which the player may have deleted some.
Files::Path FreeName(const Texture& texture) {
    const auto start = "screen_" + std::to_string(texture.Width()) + "x" + std::to_string(texture.Height()) + "_";
    std::error_code ignored;
    for (int number = 0;; ++number) {
        auto file = ScreenShotUtility::Folder() / (start + std::to_string(number) + ".jpg");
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

std::string ScreenShotUtility::ConvertTextureToBase64(const Texture& texture2d) {
    return Engine::ToBase64(texture2d.EncodeJpeg());
}

std::shared_ptr<Texture> ScreenShotUtility::ConvertBase64ToTexture(const std::string& base64string) {
    const auto file = Engine::FromBase64(base64string);
    return file ? Texture::Decode(*file, "a saved picture") : nullptr;
}

Files::Path ScreenShotUtility::Folder() { return Files::UserData() / "screenshots"; }

Files::Path ScreenShotUtility::SaveTextureToFile(const Texture& texture) {
    static Trekmont::BackgroundWriter writer;
    writer.Finish();  // the one before has its name by then
    auto file = FreeName(texture);
    writer.Write(file, texture.EncodeJpeg());
    return file;
}

}  // namespace Velmora
