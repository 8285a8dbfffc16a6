#pragma once

#include <filesystem>
#include <functional>

namespace Engine {
class Component;
class Texture;
}  // namespace Engine

namespace Velmora::Game::ProductPaint {

/// Pictures from outside the game. Whatever a file holds, the player gets either his picture or the reason why not, and
/// the game goes on meanwhile.
class PictureFile {
public:
    using Path = std::filesystem::path;
    using Use = std::function<void(const Engine::Texture&)>;

    static constexpr std::uintmax_t LargestFile = 4 * 1024 * 1024;

    /// At most about twice as wide as `width`. Ends with whoever asks.
    static void Read(Engine::Component& asker, Path file, float width, Use use);
    static void Write(Engine::Component& asker, Path file, const Engine::Texture& picture);
};

}  // namespace Velmora::Game::ProductPaint
