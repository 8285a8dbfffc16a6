#include "store/Managers/Profile/PlayerOfficeDesignData.h"

namespace Velmora::Game {
namespace {

std::vector<bool> OnlyFirst(std::size_t count) {
    std::vector<bool> unlocked(count);
    if (count > 0) unlocked[0] = true;
    return unlocked;
}

}  // namespace

void PlayerOfficeDesignData::Reset() {
    PlayerOfficeDesignData fresh;
    fresh.tabelaNameData = "HOLLWICK";
    fresh.tabelaColor = {0, 0, 0, 1};
    using Design = PlayerOfficeDesignData;
    for (const auto list :
         {&Design::officeSignModelUnlocks, &Design::insideFurnuriteItems, &Design::insideWallTextureItem,
          &Design::insideGroundTextureItem, &Design::outsideWallTextureItem, &Design::outsideGroundTextureItem,
          &Design::outsideFurnuriteItems}) {
        fresh.*list = OnlyFirst((this->*list).size());
    }
    *this = std::move(fresh);
}

}  // namespace Velmora::Game
