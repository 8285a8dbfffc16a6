/*
 * Passes new paper on to the bag's model controller, which must be set before SetMaterial is
 * called.
 */
#include "store/Game/ProductPaint/PaintableShoppingBag.h"

#include "store/Game/ProductPaint/PaintablePreviewModelController.h"

namespace Velmora::Game::ProductPaint {

void PaintableShoppingBag::SetMaterial(const Engine::Material& cloth) { paintableModelController->SetMaterial(cloth); }

}  // namespace Velmora::Game::ProductPaint
