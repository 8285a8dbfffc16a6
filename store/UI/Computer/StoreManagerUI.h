#pragma once

#include <functional>

#include "store/UI/Computer/ComputerWindowTab.h"
#include "store/UI/Computer/OfficeUpgradeContentItem.h"

namespace Engine {
class Button;
class LongList;
}  // namespace Engine
namespace Velmora::Game {
class OfficeUpgrade;
struct Areas;
}  // namespace Velmora::Game

namespace Velmora::Game::Computer::UI {

class ComputerUI;
class FloorPlan;

/// Sells areas for the shop and the storage room, one after the other. The shop's first one is also available for
/// watching a video.
class StoreManagerUI : public ComputerWindowTab {
public:
    int shoppingBagButtonLevel = 15;  // bags can be designed from this level on

    Engine::Ref<Engine::LongList> list;
    Engine::Ref<FloorPlan> plan;
    Engine::Ref<Engine::Button> shoppingBagCustomizeButton;
    Engine::Ref<Engine::SceneObject> shoppingBagLevelText;  // on the button, until the player reaches that level
    Engine::Ref<Engine::Button> tabelaButton;               // opens the editor of the shop's sign

    // The lists of the two tabs.
    void ClickedShopAreaButton() { List(false); }
    void ClickedWarehouseAreaAreaButton() { List(true); }

    void ClickedShoppingBagCustomizeButton();
    void ClickedTabelaButton();
    // Return from an editor to the plan of the shop.
    void ClosedShoppingBagDesignCustomizeUI() { ReturnFromEditor(); }
    void ClosedTabelaCustomizeUI() { ReturnFromEditor(); }

    void OnClickTabButton(int buttonIndex) override;
    void OpenUI() override;
    void OnWake() override;
    void OnEnable() override;

private:
    using State = OfficeUpgradeContentItem::State;
    static OfficeUpgrade& Upgrade();
    static const std::vector<Areas>& AreasOfKind(bool warehouse);
    static int Level(bool warehouse);
    static State StateOf(bool warehouse, int index);
    void ReturnFromEditor();
    void ShowBagLevel();
    void DrawPlan();
    void List(bool warehouse);
    void Fill(Engine::SceneObject& row, int entry);
    void BuyButtonClick(const Areas& area);
    void RewardedShow();
    /// Opens the next area, whether it was paid for with money or with a video.
    void RewardedBuyButtonClick(bool warehouse);

    Engine::Ref<ComputerUI> computerUI;
    std::function<void()> comeBack;  // from an editor
    bool isWarehouseArea = false;    // which of the two lists is shown
};

}  // namespace Velmora::Game::Computer::UI
