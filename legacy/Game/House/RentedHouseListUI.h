#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
class LongList;
}  // namespace Engine

namespace Hollwick {

class PlayerHouses;

/// One of the player's houses.
class RentedHouseListUiContentTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Label> houseNoText, districtText, isOnRentedOrNoText, daysLeftToRentText,
        daysLeftToContractEndTimeText, daysLeftToComissionContractEndTimeText, numberOfUnpaidRentText;

    void Show(const PlayerHouses& house) const;
};

/// What the player's houses bring him, and until when.
class RentedHouseListUI : public Engine::Component {
public:
    Engine::Ref<Engine::LongList> list;

    void OnWake() override;
    void OnEnable() override;
};

}  // namespace Hollwick
