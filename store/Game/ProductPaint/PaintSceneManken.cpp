/*
 * Switches the mannequin between garments and passes new cloth to the one it wears. SetupManken
 * picks the garment that SetMaterial and SetColorMaterial then act on, so it has to have found a
 * model before either of them changes the cloth. Trousers and stand are shown or hidden along with
 * the garment.
 */
#include "store/Game/ProductPaint/PaintSceneManken.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/ProductPaint/PaintablePreviewModelController.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/ScriptableObjects/ProductPaint/ProductPaintSettingsScriptableObject.h"

namespace Velmora::Game::ProductPaint {

void PaintSceneManken::SetupManken(ProductsType type) {
    const auto found = models.find(type);
    if (found == models.end()) return;
    // The old model is hidden before the new one is shown, so choosing the same type again still
    // ends with it visible.
    if (selectedModel) selectedModel->Owner().SetActive(false);
    selectedModel = found->second;
    selectedModel->Owner().SetActive(true);
    if (trousers) trousers->SetActive(type != ProductsType::Dress);
    if (stand) stand->SetActive(type == ProductsType::Dress);  // its rod would go through the trousers
}

void PaintSceneManken::SetColorMaterial(int colorTypeIndex, PersonType personType, ProductsType productType) {
    const auto& offers = *ProductPaintsManager::Instance->productPaintSettingsScriptableObject;
    // If ClothOf finds nothing, the garment keeps its cloth and its painting.
    if (const auto cloth = offers.ClothOf(personType, productType, colorTypeIndex)) SetMaterial(*cloth);
}

void PaintSceneManken::SetMaterial(const Engine::Material& cloth) { selectedModel->SetMaterial(cloth); }

void PaintSceneManken::WearStaffTrousers() {
    if (trousers) trousers->Get<Engine::MeshRenderer>()->SetSharedMaterial(staffTrousers);
}

}  // namespace Velmora::Game::ProductPaint
