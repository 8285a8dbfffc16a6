/*
 * Decides anew in each frame whether the banner is allowed: the focus must be free, no car driven,
 * the hands empty and no fade over the view. Disabling withdraws the permission, since no later
 * frame would do so.
 */
#include "store/UI/BannerVisibility.h"

#include "AdsNetwork/AdsInitializer.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/Input/Focus.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/PlayerCar.h"

namespace Velmora::UI {
namespace {

bool IsWalking() {
    return Trekmont::Focus::Current && Trekmont::Focus::Current->IsFree() && !Hollwick::PlayerCar::Driven;
}

bool HasEmptyHands() {
    const auto* player = Trekmont::Player::LocalPlayer();
    const auto* hands = player ? player->GetModule<Game::IProductsHandler>() : nullptr;
    // Without a player, or without this ability, the hands don't count as empty, so the banner
    // stays away.
    return hands && !hands->IsActive();
}

bool SeesTheShop() {
    // Here a missing fade screen counts as a clear view, while even a faint one keeps the banner
    // away.
    const auto* cover = Trekmont::UISystem::FadeScreenUI::Instance();
    return !cover || cover->m_CanvasGroup->alpha == 0;
}

}  // namespace

void BannerVisibility::OnFrame() { AdsInitializer::SetBannerAllowed(IsWalking() && HasEmptyHands() && SeesTheShop()); }
void BannerVisibility::OnDisable() { AdsInitializer::SetBannerAllowed(false); }

}  // namespace Velmora::UI
