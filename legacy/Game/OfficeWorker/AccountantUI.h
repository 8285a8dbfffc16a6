#pragma once

#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class LongList;
}

namespace Hollwick {

class AccountantTable;
class FaceCard;
struct OfficeWorker;

/// The office's staff and the people it could hire: accountants first, then the rent collectors.
class AccountantUI : public TownPage {
public:
    inline static Engine::Ref<AccountantUI> Instance;

    Engine::Ref<Engine::LongList> list;

    /// The desk can't be used while the page is open.
    void OpenUI(AccountantTable& accountantTableInteract);

    void OnWake() override;

protected:
    /// Makes the desk usable again.
    void OnClosed() override;

private:
    void ShowStaff();
    void Fill(FaceCard& card, int entry);
    // Return whether the person is hired.
    static bool ShowAccountant(FaceCard& card, const OfficeWorker& worker);
    /// The index after the last collector stands for the next one to be hired.
    static bool ShowRentCollector(FaceCard& card, int index);
    static void HireButtonClick(int contentIndex);
    static void DismissalButtonClick(int contentIndex);

    Engine::Ref<AccountantTable> desk;
};

}  // namespace Hollwick
