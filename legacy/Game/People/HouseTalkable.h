#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

class HouseInfo;
class HouseOwnerSpawnPoint;

/// Somebody to talk to about a house. While they talk, its card is on the screen.
class HouseTalkable : public Talkable {
public:
    int houseNo = 0;
    Engine::Ref<HouseOwnerSpawnPoint> plot;
    Trekmont::SoundPlayer purchasedSound{"clink"};  // the keys change hands

    HouseTalkable() { purchasedSound.m_Volume = 0.25f; }  // with those of the money and of what he has learned

    void Setup() override;
    void StopTalk() override;

protected:
    /// What the talks call him.
    virtual const char* Actor() const = 0;
    /// What the house costs as the talk stands: haggling changes it, and its card follows.
    virtual int PriceNow() const = 0;
    /// Whether that is paid again and again.
    virtual bool IsRentNow() const { return false; }
    /// Tells the talk who he is, and what house it is about. Comes after the prices.
    void Introduce(const HouseInfo& house);
    void SetPrice(const std::string& variable, int price);
    /// For good: in at his door, or out of the town when it is his no longer.
    void Leave(bool livesHere);

private:
    void ShowPrice();
};

}  // namespace Hollwick
