#include "store/UI/CashRegister/ScanHint.h"

#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "framework/Abilities/ICashierPlayer.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::UI {

void ScanHint::OnInterfaceUpdate() {
    constexpr float Above = 64;
    const auto* cashier = GetModule<Game::ICashierPlayer>();
    const auto* product = cashier && !Engine::Input::UsesTouch() ? cashier->NextToScan() : nullptr;
    const auto place = product ? Engine::Camera::WorldToScreen(product->Owner().Position()) : std::nullopt;
    bubble->SetActive(place.has_value());
    if (!place) return;
    productName->SetText(Utility::ProductsLocalizationUtility::GetDressName(product->Product()));
    Trekmont::UISystem::PositionAtScreenPoint(*bubble,
                                              Engine::Vec2(*place) - Engine::Vec2(0, Above * Engine::Canvas::Scale()));
}

}  // namespace Velmora::UI
