#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Hollwick {

/// Rolls up and down, and up again when somebody stands below it.
class GarageDoor : public Trekmont::Interactable, public Trekmont::ISaveableComponent {
public:
    Engine::Ref<Engine::SceneObject> door;
    float height = 2.45f, closeOpenDuration = 2.4f;
    Engine::Vec3 clearance{2.6f, 2, 0.5f};  // below it
    Trekmont::SoundPlayer motorSound;

    bool IsOpened() const { return isOpened; }
    void OpenGarageDoor() { Move(true); }
    void CloseGarageDoor() { Move(false); }

    void OnInteract(Trekmont::ICharacter& character) override;
    void OnStart() override;
    void OnFrame() override;
    void LoadMembers(const Engine::ValueList& members) override;
    Engine::ValueList SaveMembers() override { return {isOpened}; }

private:
    void Move(bool open);
    void Place(float share) const;
    bool IsSomebodyBelow() const;

    bool isOpened = false;
    float share = 0;  // of the way up
};

}  // namespace Hollwick
