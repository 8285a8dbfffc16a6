#pragma once

#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/People/Talkable.h"
#include "store/ScriptableObjects/Picture.h"

namespace Hollwick {

/// Leads into the car dealer's showroom.
class CarSeller : public Talkable, public Trekmont::ISaveableComponent {
public:
    Engine::Ref<Engine::SceneObject> carStorePanel;  // switched on to open it
    Velmora::Data::Picture avatar;

    void StartTalk() override;

    Engine::ValueList SaveMembers() override { return {0}; }
    void LoadMembers(const Engine::ValueList&) override {}

protected:
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;

private:
    void OpenShowRoom();
};

}  // namespace Hollwick
