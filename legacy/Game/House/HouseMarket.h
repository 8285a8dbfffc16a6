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
/// How a house gets a tenant: its owner puts up a sign (HouseOwnerSpawnPoint) and sells the house (HouseSeller) to the
/// player, who offers it at its letterbox (HouseMailbox). Customers come (CustomerSpawner), one of them rents it
/// (Customer), and from the next morning on he stands at its door (Tenant).
class HouseMarket : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    static constexpr int WakePriority = -5;
    inline static Engine::Ref<HouseMarket> Instance;

    /// The owner has a house back: its number, and what he paid for its tenant.
    inline static Engine::StaticEvent<int, int> OnGivenBack;

    using House = std::shared_ptr<PlayerHouses>;
    int homeNo = 0;  // the player has it from the beginning

    /// The value of a house of that model, for sale or per rent. Dirt, from 0 to 1, takes up to 15 % off.
    static float PriceOf(HouseTransactionType type, int houseModel, float dirt);

    /// All houses that the player has.
    std::vector<House> Houses() const;
    /// None unless the player owns it, or lets it for its owner.
    House Find(int houseNo) const;
    /// The player always lives there, even with tenants: it has his bed, his storage and his partner.
    bool IsHome(const PlayerHouses& house) const;

    /// False if the player can't pay. Free houses are his even if he has debts.
    bool TryBuy(int houseNo, int price, bool isComissionRent);
    /// Offers it to buyers or tenants at that price. This replaces an earlier offer.
    void Advertise(PlayerHouses& house, bool isForSale, int price);
    void Withdraw(PlayerHouses& house);
    void Sell(PlayerHouses& house, int price);
    /// The tenant pays from tomorrow on.
    void Let(PlayerHouses& house, int price, int days, int characterIndex, TenantType tenant);

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void Take(int houseNo, int price, bool isComissionRent);
    /// Gives the house to a new owner.
    void GiveBack(PlayerHouses& house);
    /// Moves all the player's things from there to the storage at his home, even beyond its limit.
    void BringHome(const PlayerHouses& house) const;
    /// Ends contracts and makes rents due.
    void StartDay();
    void StartDay(PlayerHouses& house);
    void EndContract(PlayerHouses& house);
    /// Restores a saved record, but keeps what the town itself defines.
    static void Restore(std::shared_ptr<AIHouseSellData> house);
    void GameLoaded();
};

}  // namespace Hollwick
