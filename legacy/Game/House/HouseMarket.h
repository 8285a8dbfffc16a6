#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Hollwick {

class PlayerHouses;
enum class TenantType;

/// Every house changes hands here, so that each has one owner and every sum is paid once.
class HouseMarket : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    static constexpr int WakePriority = -5;
    inline static Engine::Ref<HouseMarket> Instance;

    using House = std::shared_ptr<PlayerHouses>;
    int homeNo = 0;  // the player has it from the beginning

    const std::vector<House>& Houses() const { return houses; }
    /// None unless the player owns it, or lets it for its owner.
    House Find(int houseNo) const;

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
    void Take(int houseNo, bool isComissionRent);
    /// Contracts end and rents become due.
    void StartDay();
    void StartDay(PlayerHouses& house);
    void GiveBack(int houseNo);

    std::vector<House> houses;
};

}  // namespace Hollwick
