#pragma once

#include "framework/Input/Focus.h"
#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

/// Opens the furniture store for a player who asks for it.
class FurnitureStoreGirl : public Talkable {
public:
    static Engine::Wording Name() { return {"PlayerNameTable", "NPCFemale5"}; }

    void OnWake() override;
    void StartTalk() override;

protected:
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;

private:
    void OpenFurnitureStoreUI();

    Trekmont::Focus::Hold focus;  // between the conversation and the store
};

}  // namespace Hollwick
