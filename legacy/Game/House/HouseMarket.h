#pragma once

#include <memory>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Hollwick {

class AIHouseSellData;
class PlayerHouses;
enum class HouseTransactionType;
enum class TenantType;

/// Every house changes hands here, so that each has one record, one owner and one price, and every sum is paid once.
///
/// The way of a house from its sign to its tenant: its owner puts up the sign (HouseOwnerSpawnPoint) and sells it
/// (HouseSeller) to the player, who offers it at its mailbox (HouseMailbox). People come (CustomerSpawner), one of them
/// rents it (Customer), and from the next morning on he stands at its door (Tenant).
class HouseMarket : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    static constexpr int WakePriority = -5;
    inline static Engine::Ref<HouseMarket> Instance;

    /// Its owner has a house back: its number, and what he has paid for its tenant.
    inline static Engine::StaticEvent<int, int> OnGivenBack;

    using House = std::shared_ptr<PlayerHouses>;
    int homeNo = 0;  // the player has it from the beginning

    /// What a house of that model is worth, by sale or for a rent. Dirt, from 0 to 1, takes up to 15 % off.
    static float PriceOf(HouseTransactionType type, int houseModel, float dirt);

    /// Those that the player has.
    std::vector<House> Houses() const;
    /// None unless the player owns it, or lets it for its owner.
    House Find(int houseNo) const;
    /// He lives on there, whoever else does: his bed, his storage and his partner are in it.
    bool IsHome(const PlayerHouses& house) const;

    /// False when he can't pay. What costs nothing is his even when he has debts.
    bool TryBuy(int houseNo, int price, bool isComissionRent);
    /// Tells buyers, or those who look for a home, what it costs. A former offer is over.
    void Advertise(PlayerHouses& house, bool isForSale, int price);
    void Withdraw(PlayerHouses& house);
    void Sell(PlayerHouses& house, int price);
    /// From tomorrow on.
    void Let(PlayerHouses& house, int price, int days, int characterIndex, TenantType tenant);

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void Take(int houseNo, int price, bool isComissionRent);
    /// Somebody else has it from now on.
    void GiveBack(PlayerHouses& house);
    /// All that the player has put into it goes to the storage at his home, which holds more than it has places for.
    void BringHome(const PlayerHouses& house) const;
    /// Contracts end and rents become due.
    void StartDay();
    void StartDay(PlayerHouses& house);
    void EndContract(PlayerHouses& house);
    /// As it was saved, except for what the town knows better.
    static void Restore(std::shared_ptr<AIHouseSellData> house);
    void GameLoaded();
};

}  // namespace Hollwick
