#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/paint/MeshCanvas.h"
#include "engine/scene/Component.h"

namespace Engine {
class Material;
class MeshRenderer;
}  // namespace Engine

namespace Velmora::Game::ProductPaint {

/// A model that can be painted: connects its mesh with its canvas.
class PaintablePreviewModelController : public Engine::Component {
public:
    /// New cloth: the painting is removed.
    void SetMaterial(const Engine::Material& cloth);
    /// Replaces the painting. The player can undo this.
    void LoadTexture(const Engine::Texture& picture);
    void LoadTexture(const std::string& base64);

    /// The painting as a PNG file; empty without a mesh. This takes a tenth of a second; a PaintedPicture does it in
    /// the background.
    std::vector<std::uint8_t> GetTextureBytes();
    /// The same as text.
    std::string GetPaintexTextureBase64();

    Engine::MeshCanvas& Canvas();
    /// The ray in the model's own space, as the canvas needs it.
    Engine::Ray FromWorld(const Engine::Ray& ray) const;
    Engine::MeshRenderer& Renderer() const;
    Engine::Vec3 ToWorld(Engine::Vec3 place) const;

private:
    std::unique_ptr<Engine::MeshCanvas> canvas;
};

}  // namespace Velmora::Game::ProductPaint
