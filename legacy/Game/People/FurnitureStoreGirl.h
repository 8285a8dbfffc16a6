#pragma once

#include "legacy/Game/People/Talkable.h"
#include "store/ScriptableObjects/Picture.h"

namespace Hollwick {

/// Shows the furniture to whoever asks for it.
class FurnitureStoreGirl : public Talkable {
public:
    Velmora::Data::Picture avatar;

    void StartTalk() override;

protected:
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;

private:
    void OpenFurnitureStoreUI();
};

}  // namespace Hollwick
