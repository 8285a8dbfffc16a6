#pragma once

#include <memory>
#include <string>

#include "engine/core/Colour.h"

namespace Engine {
class Image;
class Texture;
}  // namespace Engine

namespace Velmora::Data {

/// The picture of an entry on the computer's screens: an icon in its own colour, or a texture.
struct Picture {
    std::string icon;
    Engine::Colour colour;
    std::shared_ptr<const Engine::Texture> texture;

    void ShowIn(Engine::Image& image) const;
};

}  // namespace Velmora::Data
