#pragma once

#include <memory>
#include <string>

#include "engine/storage/Files.h"

namespace Engine {
class Camera;
class SceneObject;
class Texture;
}  // namespace Engine

namespace Velmora {

/// Photographs that players take, as pictures, and as files that they can keep.
class ScreenShotUtility {
public:
    enum class Format { RAW, JPG, PNG, PPM };
    static constexpr int captureWidth = 512;
    static constexpr int captureHeight = 512;

    /// What the camera sees. `hideGameObject`, such as the model in front of it, is switched off meanwhile. None when
    /// nothing is drawn.
    static std::shared_ptr<Engine::Texture> TakeScreenShot(const Engine::Camera& camera,
                                                           Engine::SceneObject* hideGameObject = nullptr);

    /// As text, for what is saved with the game. None for anything that isn't a picture.
    static std::string ConvertTextureToBase64(const Engine::Texture& texture2d);
    static std::shared_ptr<Engine::Texture> ConvertBase64ToTexture(const std::string& base64string);

    /// Where the files are; made with the first of them.
    static Engine::Files::Path Folder();
    /// Written while the game goes on. Gives the file's name, which no other file had.
    static Engine::Files::Path SaveTextureToFile(const Engine::Texture& texture, Format format = Format::JPG);
};

}  // namespace Velmora
