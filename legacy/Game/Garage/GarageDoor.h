#pragma once

#include "framework/Interaction/Interactable.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class AudioSource;
}

namespace Hollwick {

/// A door that rolls up and down.
class GarageDoor : public Trekmont::Interactable, public Trekmont::ISaveableComponent {
public:
    Engine::Ref<Engine::SceneObject> door;
    // Where the door hangs and how large it is: shut, and rolled up under the lintel.
    Engine::Vec3 closePosition{0}, closeScaleVector{1};
    Engine::Vec3 openPosition{0, 2.25f, 0}, openScaleVector{1, 0.08f, 1};
    float closeOpenDuration = 2.4f;                // seconds; also when the door is sent back halfway
    Engine::Ref<Engine::AudioSource> audioSource;  // the motor, heard while the door moves; may be none

    bool IsOpened() const { return isOpened; }
    void OpenGarageDoor() { Move(true); }
    void CloseGarageDoor() { Move(false); }

    void OnFrame() override;
    void LoadMembers(const Engine::ValueList& members) override;
    Engine::ValueList SaveMembers() override { return {isOpened}; }

protected:
    bool IsMoving() const { return playOpenCloseAnim; }
    /// The door was sent the other way, or set by a saved game.
    virtual void OnTurned() {}

private:
    void Move(bool open);
    void Place(float share) const;

    bool isOpened = false;
    bool playOpenCloseAnim = false;
    float share = 0;  // how far up it is, 0..1
    float pace = 0;   // change of `share` a second
};

}  // namespace Hollwick
