#pragma once

#include "framework/Input/Focus.h"
#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

/// Shows the furniture to whoever asks for it.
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

    Trekmont::Focus::Hold focus;  // between the talk and the store
};

}  // namespace Hollwick
