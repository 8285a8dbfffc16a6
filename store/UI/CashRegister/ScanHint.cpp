/*
 * Puts a bubble with the product's name beside the next product to scan, and places it anew at
 * each interface update. It is hidden with touch input, during a pause, and when there is no
 * product or no place for it on the screen. The right side comes first, the left only if the
 * bubble doesn't fit.
 */
#include "store/UI/CashRegister/ScanHint.h"

#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Abilities/ICashierPlayer.h"
#include "framework/Input/Focus.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::UI {

namespace {

/// To the right of it, or to the left if `side` is -1: above it, the words would hide other products.
std::optional<Engine::Vec3> Beside(const Game::ProductsInfo& product, float side) {
    constexpr float FromMiddle = 0.2f;
    const auto middle = product.Owner().PointToWorld({0, product.Product().height / 2, 0});
    // Moves along the camera's right, not the product's, so the side is the one the player sees
    // however the product lies.
    return Engine::Camera::WorldToScreen(middle + Engine::Camera::Main()->Owner().Right() * FromMiddle * side);
}

}  // namespace

void ScanHint::OnInterfaceUpdate() {
    const auto* cashier = GetModule<Game::ICashierPlayer>();
    const bool isAsked = cashier && !Engine::Input::UsesTouch() && !Trekmont::Focus::IsPaused();
    const auto* product = isAsked ? cashier->NextToScan() : nullptr;
    const auto place = product ? Beside(*product, 1) : std::nullopt;
    bubble->SetActive(place.has_value());
    if (!place) return;
    productName->SetText(Utility::ProductsLocalizationUtility::GetDressName(product->Product()));
    Trekmont::UISystem::PositionAtScreenPoint(*bubble, Engine::Vec2(*place));
    auto& rect = *bubble->Get<Engine::Rect>();
    // With the pivot at 0 the bubble extends to the right from its point; at 1, further down, it
    // extends to the left.
    rect.pivot.x = 0;
    // The width left between the point and the parent's right edge, if positions count from its
    // left one. In a parent 800 wide, a point at 700 leaves 100, so a bubble of 150 goes to the
    // other side.
    const float room = bubble->Parent()->Get<Engine::Rect>()->LayoutSize().x - rect.anchoredPosition.x;
    const auto otherSide = rect.LayoutSize().x > room ? Beside(*product, -1) : std::nullopt;
    // If the left place can't be seen, the bubble stays on the right although it is too wide.
    if (!otherSide) return;
    Trekmont::UISystem::PositionAtScreenPoint(*bubble, Engine::Vec2(*otherSide));
    rect.pivot.x = 1;
}

}  // namespace Velmora::UI
