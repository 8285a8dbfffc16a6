#include "store/Game/ProductPaint/PaintSceneManken.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/ProductPaint/PaintablePreviewModelController.h"

namespace Velmora::Game::ProductPaint {

void PaintSceneManken::SetupManken(ProductsType type) {
    const auto found = models.find(type);
    if (found == models.end()) return;
    if (selectedModel) selectedModel->Owner().SetActive(false);
    selectedModel = found->second;
    selectedModel->Owner().SetActive(true);
    trousers->SetActive(type != ProductsType::Dress);
}

void PaintSceneManken::WearStaffTrousers() { trousers->Get<Engine::MeshRenderer>()->SetSharedMaterial(staffTrousers); }

}  // namespace Velmora::Game::ProductPaint
