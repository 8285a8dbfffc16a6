#pragma once

#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class LongList;
}

namespace Hollwick {

class AccountantTable;

/// Who can be had as an accountant, for how much, and what he saves.
class AccountantUI : public TownPage {
public:
    inline static Engine::Ref<AccountantUI> Instance;

    Engine::Ref<Engine::LongList> list;

    /// The desk can't be used until the page is closed.
    void OpenUI(AccountantTable& accountantTableInteract);

    void OnWake() override;

private:
    void Fill(Engine::SceneObject& card, int entry);
    void GiveDeskBack();

    Engine::Ref<AccountantTable> desk;
};

}  // namespace Hollwick
