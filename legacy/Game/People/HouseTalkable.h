#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

class HouseInfo;
class HouseOwnerSpawnPoint;

/// Somebody to talk to about a house. Its card is on the screen meanwhile.
class HouseTalkable : public Talkable {
public:
    int houseNo = 0;
    Engine::Ref<HouseOwnerSpawnPoint> plot;
    Trekmont::SoundPlayer purchasedSound{"clink"};  // the keys change hands

    HouseTalkable() { purchasedSound.m_Volume = 0.25f; }  // other sounds play at the same time

    void Setup() override;
    void StopTalk() override;

protected:
    /// The `actor` of his conversations in assets/talks/.
    virtual const char* Actor() const = 0;
    /// The price of the house at this point of the conversation: haggling changes it, and the card follows.
    virtual int PriceNow() const = 0;
    /// Whether that price is a rent.
    virtual bool IsRentNow() const { return false; }
    /// Sets the variables about him and the house. Call it after setting the prices.
    void Introduce(const HouseInfo& house);
    void SetPrice(const std::string& variable, int price);
    /// Sends him away for good: in at his door if he lives here, otherwise out of the town.
    void Leave(bool livesHere);

private:
    void ShowPrice();
};

}  // namespace Hollwick
