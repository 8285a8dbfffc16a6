#pragma once

#include <array>

#include "legacy/Game/Hotel/MotelData.h"
#include "legacy/Game/Hotel/MotelTab.h"

namespace Trekmont::UISystem {
class CardRow;
}

namespace Hollwick::Motel {

/// The motel's advertising spaces, which bring more guests.
class AdvertsUI : public MotelTab {
public:
    int adsPrice = 0, adsTime_Day = 0;  // as a BillboardScriptableObject beside it says
    std::array<Engine::Ref<Trekmont::UISystem::CardRow>, MotelData::AdvertSlots> templates;

    void OnWake() override;

protected:
    void Refresh() override;

private:
    /// Warns the player if an advert would be useless now.
    void Choose(int slot);
    void AdvertiseButtonClick(int slot);
};

}  // namespace Hollwick::Motel
