#pragma once

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class LongList;
}
namespace Velmora::Game {
class OfficeUpgrade;
struct Areas;
}  // namespace Velmora::Game

namespace Velmora::Game::Computer::UI {

/// Sells the areas that the shop and the warehouse can grow into, one after the other. Once a day the next one is free
/// for watching a video.
class StoreManagerUI : public ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;

    void ClickedShopAreaButton() { List(false); }
    void ClickedWarehouseAreaAreaButton() { List(true); }

    void OnClickTabButton(int buttonIndex) override;
    void OnWake() override;

private:
    OfficeUpgrade& Upgrade() const;
    const std::vector<Areas>& AreasOfKind() const;
    int Level() const;
    void List(bool warehouse);
    void Fill(Engine::SceneObject& row, int entry);
    void BuyButtonClick(const Areas& area);
    void RewardedShow();
    void Grow(bool warehouse);

    bool isWarehouseArea = false;
};

}  // namespace Velmora::Game::Computer::UI
