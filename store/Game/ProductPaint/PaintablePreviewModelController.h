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

/// A model that can be painted: links what it shows with its canvas.
class PaintablePreviewModelController : public Engine::Component {
public:
    /// Fresh cloth: what was painted is gone.
    void SetMaterial(const Engine::Material& cloth);
    /// In place of what was painted. The player can take it back.
    void LoadTexture(const Engine::Texture& picture);
    void LoadTexture(const std::string& base64);

    /// What is painted, as a PNG file. That takes a tenth of a second; a PaintedPicture does it beside the game.
    std::vector<std::uint8_t> GetTextureBytes();
    /// The same as text.
    std::string GetPaintexTextureBase64();

    Engine::MeshCanvas& Canvas();
    /// The same ray in the model's own space, as the canvas wants it.
    Engine::Ray FromWorld(const Engine::Ray& ray) const;
    Engine::MeshRenderer& Renderer() const;
    Engine::Vec3 ToWorld(Engine::Vec3 place) const;

private:
    std::unique_ptr<Engine::MeshCanvas> canvas;
};

}  // namespace Velmora::Game::ProductPaint
