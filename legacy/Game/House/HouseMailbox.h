#pragma once

#include "legacy/Game/People/HouseTalkable.h"

namespace Hollwick {

/// Stands in front of the player's houses. There he decides whether to sell a house, let it, or neither.
class HouseMailbox : public HouseTalkable {
public:
    Engine::Ref<Engine::SceneObject> look;  // visible while the house is his

    void Setup() override;
    void OnEnable() override;
    void OnHoverStart(Trekmont::ICharacter& character) override;

protected:
    const char* Actor() const override { return "House"; }
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;
    void ShowTalk() override;
    int PriceNow() const override;
    bool IsRentNow() const override;

private:
    void Refresh();
    void TellWhoComes();
    void Advertise(bool isForSale);
    void OfferForSale() { Advertise(true); }
    void OfferForRent() { Advertise(false); }
    void Withdraw();
};

}  // namespace Hollwick
