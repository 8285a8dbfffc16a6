/*
 * Makes portraits of workers in the player's own uniform design and keeps them by worker id.
 * PortraitOf first checks that a design exists, then returns the stored picture or has Photograph
 * build the person, scale, shoot and remove it. A change to a uniform empties the store, so the
 * next request takes new pictures.
 */
#include "store/Game/Office/Workers/StaffPhotographer.h"

#include <algorithm>

#include "engine/animation/Animator.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "store/Game/Office/Workers/WorkerUniform.h"
#include "store/Game/ProductPaint/IProductPaintsManager.h"
#include "store/Game/ProductPaint/PaintSceneEvents.h"
#include "store/ScriptableObjects/Workers/WorkerData.h"

namespace Velmora::Game {
namespace {

bool WearsDesign(const Data::WorkerData& worker) {
    const auto& paints = IProductPaintsManager::Instance;
    const auto* uniform = worker.figure->Prototype().Get<WorkerUniform>();
    const auto design = paints && uniform ? paints->GetWorkerMaterial(uniform->personType) : nullptr;
    return design && design->texture;
}

/// As bright as in the portraits from art/faces.py, where people are lit by the whole sky.
Engine::Lighting PortraitLight() {
    auto light = Engine::Lighting::Studio();
    light.skyUp = {1.43f, 1.28f, 1.13f};
    light.skyDown = {1.31f, 1.11f, 0.92f};
    light.rim = 0.04f;
    return light;
}

/// Otherwise it would show at the upper edge.
void ClearLowestRow(Engine::Texture& picture) {
    auto& pixels = picture.Pixels();
    // Four bytes a pixel: at a width of 384, the last 1536 bytes become zero.
    std::fill(pixels.end() - std::ptrdiff_t{4} * picture.Width(), pixels.end(), std::uint8_t{0});
}

}  // namespace

void StaffPhotographer::OnEnable() {
    // The event names a person type but the map is keyed by worker id, so all portraits go.
    WhileEnabled(PaintSceneEvents::OnWorkerUniformCustomized, [this](PersonType) { portraits.clear(); });
}

std::shared_ptr<const Engine::Texture> StaffPhotographer::PortraitOf(const Data::WorkerData& worker) {
    if (!WearsDesign(worker)) return nullptr;
    auto& portrait = portraits[worker.specialId];
    // A failed photo leaves an empty entry, so the next request tries again.
    if (!portrait) portrait = Photograph(*worker.figure);
    return portrait;
}

std::shared_ptr<const Engine::Texture> StaffPhotographer::Photograph(const Engine::Template& person) const {
    constexpr int Side = 384;
    constexpr float ManSize = 1.545f;  // height of the head; women have the same size in their portraits
    auto& figure = person.Make(&Owner());
    // Scales the figure so that the head bone ends up at ManSize: a head at 1.7 in the figure's
    // own space gives 1.545 / 1.7, about 0.91.
    figure.SetLocalScale(ManSize / figure.PointToLocal(figure.Get<Engine::Animator>()->BoneToWorld("head")[3]).y);
    const auto photo = Engine::Renderer::Photograph(*camera, Side, Side, PortraitLight());
    figure.SetActive(false);
    figure.Destroy();
    if (photo) ClearLowestRow(*photo);
    return photo;
}

}  // namespace Velmora::Game
