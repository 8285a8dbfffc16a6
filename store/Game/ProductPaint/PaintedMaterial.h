#pragma once

#include <memory>

#include "store/Game/ProductPaint/PaintedPicture.h"

namespace Engine {
class Material;
}

namespace Velmora::Game::ProductPaint {

/// The cloth with that picture on it. Until the picture has been read, the cloth is blank.
std::shared_ptr<Engine::Material> PaintedMaterial(const Engine::Material& cloth, PaintedPicture& picture,
                                                  float metalic = 0, float smoothness = 0);

}  // namespace Velmora::Game::ProductPaint
