/*
 * Builds the uniform's material on first request, keeps it until DestroyMaterial, and saves the
 * design.
 */
#include "store/Game/ProductPaint/WorkerPaintSaveData.h"

#include "store/Game/ProductPaint/PaintedMaterial.h"

namespace Velmora::Game::ProductPaint {

std::shared_ptr<Engine::Material> WorkerPaintSaveData::GetWorkerMaterial() {
    // Without a cloth the result is null, and a later call tries again.
    if (!InstancedMaterial && cloth) InstancedMaterial = PaintedMaterial(*cloth, base64, metalic, smoothness);
    return InstancedMaterial;
}

void WorkerPaintSaveData::Visit(Engine::Fields& fields) {
    base64.Visit(fields, "base64");
    fields("personType", personType)("metalic", metalic)("smoothness", smoothness);
}

}  // namespace Velmora::Game::ProductPaint
