#pragma once

#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class LongList;
}

namespace Hollwick {

class AccountantTable;
class FaceCard;
struct OfficeWorker;

/// Who works for the player's office, and who could: accountants first, then the rent collectors.
class AccountantUI : public TownPage {
public:
    inline static Engine::Ref<AccountantUI> Instance;

    Engine::Ref<Engine::LongList> list;

    /// The desk can't be used until the page is closed.
    void OpenUI(AccountantTable& accountantTableInteract);

    void OnWake() override;

protected:
    /// Gives the desk back.
    void OnClosed() override;

private:
    void ShowStaff();
    void Fill(FaceCard& card, int entry);
    // Give whether he is hired.
    static bool ShowAccountant(FaceCard& card, const OfficeWorker& worker);
    /// One past the last is the place of the next one.
    static bool ShowRentCollector(FaceCard& card, int index);
    static void HireButtonClick(int contentIndex);
    static void DismissalButtonClick(int contentIndex);

    Engine::Ref<AccountantTable> desk;
};

}  // namespace Hollwick
