/*
 * Fills a card with a tenant's portrait, name and house number. The colour behind the portrait
 * depends only on his avatar index, so it is the same each time he is listed.
 */
#include "legacy/Game/People/TenantCard.h"

#include <array>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "legacy/Game/People/CaseData.h"
#include "legacy/Game/People/HousePeopleController.h"

namespace Hollwick {

void TenantCard::Show(const CaseData& data) const {
    const auto& tenant = HousePeopleController::Of(data.avatarIndex);
    tenant.avatar.ShowIn(*face);
    constexpr std::array Grounds{"#DAD3EC", "#F5D8A4", "#F1C7C0", "#CFE0EC"};
    // The remainder starts the four colours over again: index 6 gives 2, the third of them.
    ground->style.fill =
        Engine::Colour::FromHex(Grounds.at(static_cast<std::size_t>(data.avatarIndex) % Grounds.size()));
    name->SetText(tenant.characterName);
    house->SetText({"Houses", "House number", {std::to_string(data.houseNo)}});
}

}  // namespace Hollwick
