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
    for (const auto list : {&PlayerOfficeDesignData::officeSignModelUnlocks,
                            &PlayerOfficeDesignData::insideFurnuriteItems, &PlayerOfficeDesignData::insideWallTextureItem,
                            &PlayerOfficeDesignData::insideGroundTextureItem,
                            &PlayerOfficeDesignData::outsideWallTextureItem,
                            &PlayerOfficeDesignData::outsideGroundTextureItem,
                            &PlayerOfficeDesignData::outsideFurnuriteItems}) {
        fresh.*list = OnlyFirst((this->*list).size());
    }
    *this = std::move(fresh);
}

}  // namespace Velmora::Game
