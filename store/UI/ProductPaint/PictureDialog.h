#pragma once

#include <filesystem>
#include <functional>
#include <string>

namespace Engine {
class Component;
}

namespace Velmora::Game::ProductPaint::UI {

/// Asks the player for a picture file. The studio's back key is off meanwhile.
class PictureDialog {
public:
    using Use = std::function<void(const std::filesystem::path&)>;
    static void Load(const Engine::Component& asker, Use use);
    static void Save(const Engine::Component& asker, std::string name, Use use);
};

}  // namespace Velmora::Game::ProductPaint::UI
