#pragma once

#include "engine/storage/Record.h"
#include "store/Game/ProductPaint/PaintedPicture.h"
#include "store/ScriptableObjects/Products/PersonType.h"

namespace Engine {
class Material;
}
namespace Velmora::Game::ProductPaint {

/// The shirt of the staff; its picture is empty until the player designs one.
class WorkerPaintSaveData : public Engine::Record {
public:
    PaintedPicture base64;
    PersonType personType = PersonType::None;
    float metalic = 0;
    float smoothness = 0;

    // Not saved:
    std::shared_ptr<const Engine::Material> cloth;  // below the paint
    std::shared_ptr<Engine::Material> InstancedMaterial;

    std::shared_ptr<Engine::Material> GetWorkerMaterial();
    /// The next call of GetWorkerMaterial creates a new one.
    void DestroyMaterial() { InstancedMaterial = nullptr; }

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game::ProductPaint
