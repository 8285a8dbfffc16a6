#pragma once

#include "store/UI/Computer/ComputerUI.h"

namespace Hollwick {

/// The town's desktop.
class ComputerUISystemManager : public Velmora::Game::Computer::UI::ComputerUI {
public:
    using Page = Velmora::Game::Computer::UI::ComputerWindowTab;

    Engine::Ref<Page> webSitePanel, rentedHouseListPanel, mailPanel, coinMarket, cleanersPanel, photosPanel, itemsPanel,
        leadeBoardUI, wallPapersPanel;
    std::vector<Engine::Ref<Engine::Label>> unreadedMailCountText;  // each on a row that is there only for new letters

    // Open a page directly, from another one or from the desktop.
    void OpenAdvertsPanel() { Open(webSitePanel); }
    void OpenRentedHouseList() { Open(rentedHouseListPanel); }
    void OpenMail() { Open(mailPanel); }
    void OpenCoimMarketPanel() { Open(coinMarket); }
    void OpenCleanersMenu() { Open(cleanersPanel); }
    void OpenPhotosMenu() { Open(photosPanel); }
    void OpenItemsMenu() { Open(itemsPanel); }
    void OpenLeaderBoard() { Open(leadeBoardUI); }
    void OpenWallPapersMenu() { Open(wallPapersPanel); }
    void OpenOfficeCustomizePanel();

    /// From a window to the desktop, and from there out of the computer.
    void GoBack() override;

    void OnEnable() override;

protected:
    void Open(const Engine::Ref<Page>& page);

private:
    void UpdateUnreadedMailCountText();
};

}  // namespace Hollwick
