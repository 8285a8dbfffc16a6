/*
 * Fills and shows the card about one house, and hides the notices while it is open. OpenUI sets
 * everything but the price, so a caller needs ChangePrice as well for a complete card.
 */
#include "legacy/Game/House/PlayerHouseSellHouseInfoUI.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "legacy/Game/House/HouseInfo.h"
#include "legacy/Game/House/HousePhoto.h"
#include "store/UI/Notifications/NotificationUI.h"

namespace Hollwick {
namespace {

/// The card would cover half of them. Their time stands still meanwhile.
void ShowNotices(bool value) {
    // CloseUI already calls this from OnWake, when there may be no notices yet.
    if (const auto& notices = Velmora::UI::NotificationUI::Instance) notices->Owner().SetActive(value);
}

}  // namespace

void PlayerHouseSellHouseInfoUI::OnWake() {
    Instance = this;
    CloseUI();
}

void PlayerHouseSellHouseInfoUI::ChangePrice(int price, bool isRent) {
    priceWord->SetText({"Houses", isRent ? "Rent" : "Price"});
    sellPriceText->SetText(Engine::FormatDollars(price));
}

void PlayerHouseSellHouseInfoUI::ChangeAvatar(const std::shared_ptr<const Engine::Texture>& avatar) {
    avatarImage->texture = avatar;
    // Hides the image's parent, and so everything under it, when there is no person to show.
    avatarImage->Owner().Parent()->SetActive(avatar != nullptr);
}

void PlayerHouseSellHouseInfoUI::OpenUI(const HouseInfo& house, const std::shared_ptr<const Engine::Texture>& avatar) {
    ChangeAvatar(avatar);
    photo->texture = HousePhoto::Of(house.houseNo);
    title->SetText({"Houses", "House number", {std::to_string(house.houseNo)}});
    texts.Show(house);
    cleanStatusText->SetText(Engine::FormatPercent(house.totalDirtyValue()));
    // Shown only when its contents are already those of the new house.
    card->SetActive(true);
    ShowNotices(false);
}

void PlayerHouseSellHouseInfoUI::CloseUI() {
    card->SetActive(false);
    ShowNotices(true);
}

}  // namespace Hollwick
