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
    /// Keeps the memory of one photograph for the next.
    inline static bool optimizeForManyScreenshots = true;

    /// What the camera sees. `hideGameObject`, such as the model in front of it, is switched off meanwhile. None when
    /// nothing is drawn.
    static std::shared_ptr<Engine::Texture> TakeScreenShot(const Engine::Camera& camera,
                                                           Engine::SceneObject* hideGameObject = nullptr);

    /// What was drawn into it last; none when nothing was.
    static std::shared_ptr<Engine::Texture> ConvertRenderTextureToTexture2D(const Engine::RenderTexture& renderTexture);
    /// A part of a picture that several share, as one of its own. `rect` is in pixels from the top left.
    static std::shared_ptr<Engine::Texture> SpriteToTexture2D(const Engine::Texture* sprite, const Engine::Area& rect);

    /// As text, for what is saved with the game. None for anything that isn't a picture.
    static std::string ConvertTextureToBase64(const Engine::Texture& texture2d);
    static std::shared_ptr<Engine::Texture> ConvertBase64ToTexture(const std::string& base64string);

    /// Where the files are; made with the first of them.
    static Engine::Files::Path Folder();
    /// Written while the game goes on. Gives the file's name, which no other file had.
    static Engine::Files::Path SaveTextureToFile(const Engine::Texture& texture, Format format = Format::JPG);
};

}  // namespace Velmora
