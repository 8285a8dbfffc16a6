#pragma once

#include "framework/Interaction/Interactable.h"
#include "framework/_Core/ICharacter.h"

namespace Engine {
class Button;
}

namespace Hollwick {

/// Something that fills the screen while it is used: a table, a machine, a newspaper. The player comes closer, sees the
/// device's own screen instead of his, and leaves it with the screen's button, or step by step with Escape.
class Device : public Trekmont::Interactable {
public:
    Engine::Ref<Engine::SceneObject> view;    // with a camera; none: he sees it from where he stands
    Engine::Ref<Engine::SceneObject> screen;  // may be none
    Engine::Ref<Engine::Button> leaveButton;  // may be none

    bool IsOpen() const { return static_cast<bool>(user); }
    /// Nothing happens when nobody uses it.
    void Close();
    /// One step, for Escape: a device whose screen has pages closes the open one first.
    virtual void GoBack() { Close(); }

    void OnInteract(Trekmont::ICharacter& character) override;
    void OnStart() override;
    void OnLateFrame() override;
    void OnDisable() override;

protected:
    virtual void OnOpened() {}
    /// Also when the device vanishes while it is used.
    virtual void OnClosed() {}

private:
    void Show(bool isOpen);

    Engine::Ref<Trekmont::ICharacter> user;
};

}  // namespace Hollwick
