#pragma once

#include "framework/Interaction/Interactable.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Game/Devices/FullScreen.h"

namespace Engine {
class Button;
}

namespace Hollwick {

/// Something in the world that fills the screen while it is used: a table, a machine, a newspaper. The player moves
/// closer, sees the device's own page instead of his usual screen, and leaves it with the page's button, or step by
/// step with Escape.
class Device : public Trekmont::Interactable, public FullScreen {
public:
    Engine::Ref<Engine::SceneObject> view;    // with a camera; if none, he sees the device from where he stands
    Engine::Ref<Engine::Button> closeButton;  // may be none

    void OnInteract(Trekmont::ICharacter& character) override;
    void OnStart() override;
    void OnDisable() override;

protected:
    void SetShown(bool value) override;
};

}  // namespace Hollwick
