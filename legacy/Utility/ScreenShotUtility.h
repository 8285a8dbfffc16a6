#pragma once

#include <memory>
#include <string>

#include "engine/storage/Files.h"

namespace Engine {
class Camera;
class RenderTexture;
class SceneObject;
class Texture;
struct Area;
}  // namespace Engine

namespace Velmora {

/// Photographs that players take, as pictures, and as files that they can keep.
class ScreenShotUtility {
public:
    enum class Format { RAW, JPG, PNG, PPM };
    static constexpr int captureWidth = 512;
    static constexpr int captureHeight = 512;
    /// Reuses the memory of the last photograph.
    inline static bool optimizeForManyScreenshots = true;

    /// What the camera sees. `hideGameObject`, such as the model in front of it, is hidden meanwhile. None if nothing
    /// is drawn.
    static std::shared_ptr<Engine::Texture> TakeScreenShot(const Engine::Camera& camera,
                                                           Engine::SceneObject* hideGameObject = nullptr);

    /// What was drawn into it last; none when nothing was.
    static std::shared_ptr<Engine::Texture> ConvertRenderTextureToTexture2D(const Engine::RenderTexture& renderTexture);
    /// A part of a shared picture, as a new picture. `rect` is in pixels from the top left.
    static std::shared_ptr<Engine::Texture> SpriteToTexture2D(const Engine::Texture* sprite, const Engine::Area& rect);

    /// As text, for saved games. Empty for anything that isn't a picture.
    static std::string ConvertTextureToBase64(const Engine::Texture& texture2d);
    static std::shared_ptr<Engine::Texture> ConvertBase64ToTexture(const std::string& base64string);

    /// The folder of the files; created with the first of them.
    static Engine::Files::Path Folder();
    /// Writes in the background. Returns the file's unique name.
    static Engine::Files::Path SaveTextureToFile(const Engine::Texture& texture, Format format = Format::JPG);
};

}  // namespace Velmora
