#pragma once

#include "legacy/Game/People/Talkable.h"
#include "store/ScriptableObjects/Picture.h"

namespace Hollwick {

/// Shows the furniture to whoever asks for it.
class FurnitureStoreGirl : public Talkable {
public:
    Engine::Ref<Engine::SceneObject> furnitureStoreUI;  // switched on to open it
    Velmora::Data::Picture avatar;

    bool OpenedUI() const { return openedUI; }
    /// For the store's screen, when it closes.
    void OnStoreClosed();

    void StartTalk() override;
    void StopTalk() override;

protected:
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;

private:
    void OpenFurnitureStoreUI();

    bool openedUI = false;
};

}  // namespace Hollwick
