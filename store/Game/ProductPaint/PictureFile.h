#pragma once

#include <filesystem>
#include <functional>

namespace Engine {
class Component;
class Texture;
}  // namespace Engine

namespace Velmora::Game::ProductPaint {

/// Imports and exports pictures in the background. For any file, the player gets either its picture or the reason why
/// not.
class PictureFile {
public:
    using Path = std::filesystem::path;
    using Use = std::function<void(const Engine::Texture&)>;

    static constexpr std::uintmax_t LargestFile = 4 * 1024 * 1024;

    /// The result is at most about twice as wide as `width`. Cancelled if `asker` is destroyed.
    static void Read(Engine::Component& asker, Path file, float width, Use use);
    static void Write(Engine::Component& asker, Path file, const Engine::Texture& picture);
};

}  // namespace Velmora::Game::ProductPaint
