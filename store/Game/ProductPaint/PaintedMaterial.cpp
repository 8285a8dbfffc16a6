/*
 * Copies a cloth and lets the picture fill in the copy's texture, at once or later.
 */
#include "store/Game/ProductPaint/PaintedMaterial.h"

#include "engine/render/Material.h"

namespace Velmora::Game::ProductPaint {

std::shared_ptr<Engine::Material> PaintedMaterial(const Engine::Material& cloth, PaintedPicture& picture, float metalic,
                                                  float smoothness) {
    auto material = cloth.Copy();
    material->metallic = metalic;
    material->smoothness = smoothness;
    // The callback shares ownership, so the material survives until PaintedPicture::Deliver calls
    // it.
    picture.WhenRead([material](const PaintedPicture::Texture& texture) { material->texture = texture; });
    return material;
}

}  // namespace Velmora::Game::ProductPaint
