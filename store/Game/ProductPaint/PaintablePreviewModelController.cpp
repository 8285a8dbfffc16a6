/*
 * Keeps a model's mesh renderer and its paint canvas together. Canvas() creates the canvas on
 * first use and makes its picture the texture of the renderer's own material; loading and
 * exporting go through it too. SetMaterial replaces the canvas, so a reference from an earlier
 * Canvas() call is invalid afterwards.
 */
#include "store/Game/ProductPaint/PaintablePreviewModelController.h"

#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/Base64.h"
#include "store/Game/ProductPaint/PaintedPicture.h"

namespace Velmora::Game::ProductPaint {

using Engine::MeshCanvas;
using Engine::Vec4;

void PaintablePreviewModelController::SetMaterial(const Engine::Material& cloth) {
    Renderer().SetSharedMaterial(cloth.Copy());
    // The old canvas must go first: Canvas() would otherwise return it, and the new material
    // wouldn't get a painting's texture.
    canvas.reset();
    Canvas();
}

void PaintablePreviewModelController::LoadTexture(const Engine::Texture& picture) { Canvas().Load(picture); }

void PaintablePreviewModelController::LoadTexture(const std::string& base64) {
    if (const auto picture = PaintedPicture::Base64ToTexture2D(base64)) LoadTexture(*picture);
}

std::vector<std::uint8_t> PaintablePreviewModelController::GetTextureBytes() {
    // Renderer() dereferences the result of this search unchecked, so a missing mesh has to be
    // caught before Canvas() is called.
    if (!Owner().GetInChildren<Engine::MeshRenderer>(Engine::Inactive::Include)) return {};
    return Canvas().Picture()->EncodePng();
}

std::string PaintablePreviewModelController::GetPaintexTextureBase64() { return Engine::ToBase64(GetTextureBytes()); }

MeshCanvas& PaintablePreviewModelController::Canvas() {
    if (canvas) return *canvas;
    auto& material = Renderer().OwnMaterial();
    canvas = std::make_unique<MeshCanvas>(Renderer().mesh, material.slots[Engine::Material::Main]);
    material.texture = canvas->Picture();
    return *canvas;
}

Engine::Ray PaintablePreviewModelController::FromWorld(const Engine::Ray& ray) const {
    const auto toModel = glm::inverse(Renderer().Owner().ToWorld());
    // With 1 as the fourth component the origin is moved, with 0 the direction is only turned and
    // scaled. A scaled model changes its length, hence Normalized.
    return {toModel * Vec4(ray.origin, 1), Engine::Normalized(toModel * Vec4(ray.direction, 0))};
}

Engine::MeshRenderer& PaintablePreviewModelController::Renderer() const {
    return *Owner().GetInChildren<Engine::MeshRenderer>(Engine::Inactive::Include);
}

Engine::Vec3 PaintablePreviewModelController::ToWorld(Engine::Vec3 place) const {
    return Renderer().Owner().ToWorld() * Vec4(place, 1);
}

}  // namespace Velmora::Game::ProductPaint
